// What an account looks like right after a send, before its backend knows of it.
import type { LinkAddress, LinkUtxo } from '@korvel/blockchain-link-types';
import { BigNumber } from '@korvel/utils';
import type {
  Account,
  FinalTransaction,
  PrecomposedOutput,
  PrecomposedTransaction,
} from '@velto-common/wallet-types';
import { formatNetworkAmount, getAccountAddresses } from '@velto-common/wallet-utils';

export const isRbfBumpFeeTransaction = (
  tx: PrecomposedTransaction,
): tx is FinalTransaction & { rbfType: 'bump-fee'; prevTxid: string; feeDifference: string } =>
  tx.type === 'final' && tx.rbfType === 'bump-fee';

export const isRbfCancelTransaction = (
  tx: PrecomposedTransaction,
): tx is FinalTransaction & { rbfType: 'cancel'; prevTxid: string } =>
  tx.type === 'final' && tx.rbfType === 'cancel';

type Send = {
  account: Account;
  /** The account gets coins from the send of another one. */
  receivingAccount?: boolean;
  tx: PrecomposedTransaction;
  txid: string;
};

const findOwnAddress = (account: Account, address: string): LinkAddress | undefined =>
  getAccountAddresses(account).find((own) => own.address === address);

/** Change is named by its path, and only the sender has that path. */
function findChangeAddress(
  { addresses }: Account,
  { address_n, addressParameters }: PrecomposedOutput,
): LinkAddress | undefined {
  if (address_n)
    return addresses?.change.find(({ path }) => path.endsWith(`/${address_n.slice(3).join('/')}`));
  return addressParameters && addresses?.change.find(({ path }) => path === addressParameters.path);
}

export function getUtxoFromSignedTransaction({
  account,
  receivingAccount = false,
  tx,
  txid,
  prevTxid,
}: Send & { prevTxid?: string }): LinkUtxo[] {
  if (tx.type !== 'final') return [];
  const replaced = prevTxid ? (account.utxo ?? []).filter((utxo) => utxo.txid === prevTxid) : [];
  const kept = (account.utxo ?? []).filter(
    (utxo) =>
      !replaced.includes(utxo) &&
      !tx.inputs.some((input) => input.prev_hash === utxo.txid && input.prev_index === utxo.vout),
  );

  const added = tx.outputs.flatMap((output, vout): LinkUtxo[] => {
    const own =
      (!receivingAccount && findChangeAddress(account, output)) ||
      (output.address && findOwnAddress(account, output.address));
    if (!own) return [];
    const { address, path } = own;
    // A higher fee moves no coins to places where there were none before.
    if (prevTxid && !replaced.some((utxo) => utxo.address === address && utxo.vout === vout))
      return [];
    const coin = { vout, path, address, blockHeight: 0, confirmations: 0, txid };
    const amount = new BigNumber(output.amount).toFixed();
    if (account.networkType !== 'cardano') return [{ ...coin, amount }];
    // Listed once for each asset in it.
    const tokens = (output.tokenBundle ?? []).flatMap(({ policyId, tokenAmounts }) =>
      tokenAmounts.map((token) => [policyId + token.assetNameBytes, token.amount ?? '0'] as const),
    );
    return [['lovelace', amount] as const, ...tokens].map(([unit, quantity]) => ({
      ...coin,
      amount: quantity,
      cardanoSpecific: { unit },
    }));
  });
  return [...added.reverse(), ...kept];
}

/** The total of a payment in tokens counts tokens. Cardano sends them with some coins around them. */
const getSpentCoins = ({
  token,
  totalSpent,
  outputs,
  fee,
}: FinalTransaction): string | BigNumber =>
  token
    ? outputs.reduce(
        (sum, { address, amount }) => sum.plus(address ? amount : 0),
        new BigNumber(fee),
      )
    : totalSpent;

export function getPendingAccount({
  account,
  receivingAccount = false,
  tx,
  txid,
}: Send): Account | undefined {
  if (tx.type !== 'final') return undefined;
  const isFeeBump = isRbfBumpFeeTransaction(tx);
  let balance = new BigNumber(account.availableBalance);
  if (!receivingAccount) balance = balance.minus(isFeeBump ? tx.feeDifference : getSpentCoins(tx));
  // A bumped transaction pays what it paid before: those outputs have been added already.
  if (!isFeeBump)
    for (const { address, amount } of tx.outputs)
      if (address && findOwnAddress(account, address)) balance = balance.plus(amount);

  const availableBalance = balance.toFixed();
  return {
    ...account,
    availableBalance,
    formattedBalance: formatNetworkAmount(availableBalance, account.symbol),
    utxo: getUtxoFromSignedTransaction({
      account,
      receivingAccount,
      tx,
      txid,
      prevTxid: isFeeBump ? tx.prevTxid : undefined,
    }),
  };
}
