import { addDescriptorChecksum } from '@korvel/utxo';
import type { InputScriptType } from '../../utils/paths';

const FORMS: { scriptType: InputScriptType; purposes: number[]; form: string }[] = [
  { scriptType: 'SPENDADDRESS', purposes: [44], form: 'pkh({})' },
  { scriptType: 'SPENDP2SHWITNESS', purposes: [49], form: 'sh(wpkh({}))' },
  { scriptType: 'SPENDWITNESS', purposes: [84], form: 'wpkh({})' },
  // The second is that of mixed coins, whose path has one level more.
  { scriptType: 'SPENDTAPROOT', purposes: [86, 10025], form: 'tr({})' },
];

const COIN_TYPES = new Map([
  ['Bitcoin', 0],
  ['Testnet', 1],
  ['Regtest', 1],
]);

type Account = {
  /** Whatever the device wrote by itself is kept. */
  descriptor?: string;
  coin?: string;
  account: number;
  purpose?: number;
  scriptType?: InputScriptType;
  xpub: string;
  rootFingerprint?: number;
};

/** An account as other wallets read it, or nothing where there is no such form. */
export function buildOutputDescriptor({
  descriptor,
  coin = 'Bitcoin',
  account,
  purpose,
  scriptType,
  xpub,
  rootFingerprint = 0,
}: Account): string | undefined {
  if (descriptor) return descriptor;
  const found = FORMS.find(({ scriptType: type, purposes }) =>
    purpose === undefined
      ? type === (scriptType ?? 'SPENDADDRESS')
      : purposes.includes(purpose) && type === (scriptType ?? type),
  );
  const coinType = COIN_TYPES.get(coin);
  if (!found || coinType === undefined) return undefined;
  const usedPurpose = purpose ?? found.purposes[0];
  const fingerprint = rootFingerprint.toString(16).padStart(8, '0');
  const path = `${usedPurpose}h/${coinType}h/${account}h${usedPurpose === 10025 ? '/1h' : ''}`;
  const key = `[${fingerprint}/${path}]${xpub}/<0;1>/*`;
  return addDescriptorChecksum(found.form.replace('{}', key));
}
