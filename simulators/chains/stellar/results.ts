// The network writes the result codes of transactions as XDR.
import { xdr } from '@stellar/stellar-sdk/base';

type Maker = Record<string, (...values: never[]) => never>;

const FAMILIES: Record<string, [arm: string, results: unknown]> = {
  payment: ['payment', xdr.PaymentResult],
  createAccount: ['createAccount', xdr.CreateAccountResult],
  changeTrust: ['changeTrust', xdr.ChangeTrustResult],
  invokeHostFunction: ['invokeHostFunction', xdr.InvokeHostFunctionResult],
};

function writeOperation(code: string): xdr.OperationResult {
  const family = Object.keys(FAMILIES).find((name) => code.startsWith(name));
  const [arm, results] = FAMILIES[family ?? ''] ?? [];
  if (!arm) return xdr.OperationResult.opNotSupported();
  const inner = (results as Maker)[code]?.() as never;
  return xdr.OperationResult.opInner(
    (xdr.OperationResultTr as unknown as Maker)[arm]?.(inner) as never,
  );
}

/** The code is one like "txBadSeq", or "txFailed" with the codes of the operations. */
export function writeResult(code: string, fee: bigint, operations: readonly string[] = []): string {
  const make = (xdr.TransactionResultResult as unknown as Maker)[code];
  const result = (operations.length
    ? make?.(operations.map(writeOperation) as never)
    : make?.([] as never)) as unknown as xdr.TransactionResultResult;
  const ext = xdr.TransactionResultExt.v0();
  return new xdr.TransactionResult({ feeCharged: fee, result, ext }).toXdr('base64');
}
