import type { Account, AccountTransaction } from '@velto-common/wallet-types';

/** The account's own inputs of a pending transaction: what its cancellation has to spend again. */
export function getMyInputsFromTransaction({
  account,
  tx,
}: {
  account: Account;
  tx: Pick<AccountTransaction, 'details'>;
}) {
  const { change = [], used = [], unused = [] } = account.addresses ?? {};
  return tx.details.vin.flatMap(({ addresses, value = '0', txid = '', vout = 0 }) => {
    const own = [...change, ...used, ...unused].find(({ address }) => addresses?.includes(address));
    if (!own) return [];
    const { address, path } = own;
    return [
      {
        amount: value,
        txid,
        vout,
        address,
        path,
        blockHeight: 0,
        confirmations: 0,
        required: true,
      },
    ];
  });
}
