import type { AccountAddresses, LinkAddress } from '@korvel/blockchain-link-types';

const listAll = ({ change, used, unused }: AccountAddresses): LinkAddress[] => [
  ...change,
  ...used,
  ...unused,
];

/** The account's address, by itself or by its path. */
export const findAddress = (
  addresses: AccountAddresses | undefined,
  addressOrPath: string,
): LinkAddress | undefined =>
  addresses &&
  listAll(addresses).find(
    ({ address, path }) => address === addressOrPath || path === addressOrPath,
  );
