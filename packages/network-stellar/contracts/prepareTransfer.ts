import {
  Account,
  Address,
  BASE_FEE,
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
  /** Stroops: all that the transfer may cost, when that has been shown. It is offered to the last. */
  fee?: string;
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

/**
 * Lets the contract do what it is called for. Whatever the server asks for besides would be signed as well,
 * and could be the transfer of any other token.
 */
function allow({ body }: xdr.Operation, asked: readonly string[]): xdr.Operation {
  if (
    body.type !== 'invokeHostFunction' ||
    body.invokeHostFunctionOp.hostFunction.type !== 'hostFunctionTypeInvokeContract'
  )
    throw new TypeError('Not a contract call');
  const { hostFunction } = body.invokeHostFunctionOp;
  const allowed = new xdr.SorobanAuthorizationEntry({
    credentials: xdr.SorobanCredentials.sorobanCredentialsSourceAccount(),
    rootInvocation: new xdr.SorobanAuthorizedInvocation({
      function: xdr.SorobanAuthorizedFunction.sorobanAuthorizedFunctionTypeContractFn(
        hostFunction.invokeContract,
      ),
      subInvocations: [],
    }),
  });
  if (asked.some((entry) => entry !== allowed.toXdr('base64')))
    throw new Error('The token wants to do more than the transfer');
  return new xdr.Operation({
    sourceAccount: null,
    body: xdr.OperationBody.invokeHostFunction(
      new xdr.InvokeHostFunctionOp({ hostFunction, auth: asked.length ? [allowed] : [] }),
    ),
  });
}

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
  const { error, transactionData, results } = answer;
  if (error) throw new Error(`The token refuses the transfer: ${error}`);
  if (!transactionData)
    throw new TypeError('The Stellar backend did not say what the transfer costs');

  const { resourceFee } = xdr.SorobanTransactionData.fromXdr(transactionData, 'base64');
  const offered = transfer.fee ? BigInt(transfer.fee) - resourceFee : BigInt(inclusionFee);
  if (offered < BigInt(BASE_FEE))
    throw new Error('The transfer has become more expensive than what was shown');
  const allowed = allow(call, results?.[0]?.auth ?? []);
  return {
    transaction: build(offered.toString(), allowed, transactionData).toXdr(),
    inclusionFee: offered.toString(),
    resourceFee: resourceFee.toString(),
  };
}
