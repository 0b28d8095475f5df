import { Address, Contract, nativeToScVal, xdr } from '@stellar/stellar-sdk/base';

/** Where a token's contract keeps what an account holds of it. */
export const buildBalanceKey = (contract: string, account: string): xdr.LedgerKey =>
  xdr.LedgerKey.contractData(
    new xdr.LedgerKeyContractData({
      contract: new Address(contract).toScAddress(),
      key: xdr.ScVal.scvVec([
        nativeToScVal('Balance', { type: 'symbol' }),
        new Address(account).toScVal(),
      ]),
      durability: xdr.ContractDataDurability.persistent,
    }),
  );

/** Where it keeps what is the same for everybody. */
export const buildInstanceKey = (contract: string): xdr.LedgerKey =>
  new Contract(contract).getFootprint();
