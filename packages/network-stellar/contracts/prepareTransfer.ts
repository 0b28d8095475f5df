import {
  Account,
  Address,
  Contract,
  Memo,
  nativeToScVal,
  TransactionBuilder,
  xdr,
} from '@stellar/stellar-sdk/base';
import { readSorobanInclusionFee } from '../connection';
import { getStellarRpcServer } from '../rpc';
import { getPassphrase } from '../transactions';

const VALID_FOR = 600;

export type ContractTokenTransfer = {
  backendUrl: string;
  /** Stroops; what others pay if nothing is said. */
  inclusionFee?: string;
  source: string;
  /** Of the last transaction, as the account has it now. */
  sequence: string;
  contract: string;
  destination: string;
  /** In the token's smallest unit. */
  amount: string;
  memo?: string;
  isTestnet: boolean;
};

/** Writes the transfer, and has the server find out what running the contract takes and costs. */
export async function prepareContractTokenTransfer(transfer: ContractTokenTransfer): Promise<{
  /** An envelope in base64. */
  transaction: string;
  inclusionFee: string;
  resourceFee: string;
}> {
  const { source, sequence, contract, destination, amount, memo, isTestnet } = transfer;
  const server = getStellarRpcServer(transfer.backendUrl);
  const inclusionFee = transfer.inclusionFee ?? (await readSorobanInclusionFee(server));
  const args = [
    new Address(source).toScVal(),
    new Address(destination).toScVal(),
    nativeToScVal(BigInt(amount), { type: 'i128' }),
  ];
  const build = (fee: string, operation: xdr.Operation, sorobanData?: string) =>
    new TransactionBuilder(new Account(source, sequence), {
      fee,
      networkPassphrase: getPassphrase(isTestnet),
      memo: memo ? Memo.text(memo) : Memo.none(),
      ...(sorobanData && { sorobanData }),
    })
      .addOperation(operation)
      .setTimeout(VALID_FOR)
      .build();

  const call = new Contract(contract).call('transfer', ...args);
  const draft = build(inclusionFee, call);
  const answer = await server.call('simulateTransaction', { transaction: draft.toXdr() });
  const { error, transactionData, minResourceFee, results } = answer;
  if (error) throw new Error(`The token refuses the transfer: ${error}`);
  if (!transactionData || !minResourceFee)
    throw new TypeError('The Stellar backend did not say what the transfer costs');

  const { body } = call;
  if (body.type !== 'invokeHostFunction') throw new TypeError('Not a contract call');
  const auth = (results?.[0]?.auth ?? []).map((text) =>
    xdr.SorobanAuthorizationEntry.fromXdr(text, 'base64'),
  );
  const { hostFunction } = body.invokeHostFunctionOp;
  const allowed = new xdr.Operation({
    sourceAccount: null,
    body: xdr.OperationBody.invokeHostFunction(
      new xdr.InvokeHostFunctionOp({ hostFunction, auth }),
    ),
  });
  const prepared = build(inclusionFee, allowed, transactionData);
  return {
    transaction: prepared.toXdr(),
    inclusionFee,
    resourceFee: (BigInt(prepared.fee) - BigInt(inclusionFee)).toString(),
  };
}
