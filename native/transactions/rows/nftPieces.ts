import type { TokenTransfer } from '@velto-common/wallet-types';

/** Some collections number their pieces with 78 figures. */
const shorten = (id: string) => (id.length > 14 ? `${id.slice(0, 6)}…${id.slice(-4)}` : id);

/** Which pieces of a collection have moved: they are numbered, not measured. */
export const getNftPieces = ({
  amount,
  multiTokenValues,
}: Pick<TokenTransfer, 'amount' | 'multiTokenValues'>): string =>
  (multiTokenValues?.length ? multiTokenValues : [{ id: amount }])
    .map(({ id = '', value = '1' }) => `#${shorten(id)}${value === '1' ? '' : ` ×${value}`}`)
    .join(', ');
