import type { ConnectPopupCall } from '../state/callSource';
import { CommonPopupFlow, type FlowTools } from './CommonPopupFlow';
import { EthereumSignTransaction, EthereumSignTypedData } from './evmFlows';
import { SolanaSignTransaction, StellarSignTransaction } from './otherSigningFlows';
import { AddressConfirmationFlow, PushTransaction, RequestLogin } from './plainFlows';
import { SelectAccount } from './SelectAccount';
import { SendTransaction } from './SendTransaction';
import { SignTransaction } from './SignTransaction';

type Flow = new (call: ConnectPopupCall, tools: FlowTools) => CommonPopupFlow;

const flows: Record<string, Flow> = {
  selectAccount: SelectAccount,
  requestLogin: RequestLogin,
  pushTransaction: PushTransaction,
  signTransaction: SignTransaction,
  sendTransaction: SendTransaction,
  ethereumSignTransaction: EthereumSignTransaction,
  ethereumSignTypedData: EthereumSignTypedData,
  solanaSignTransaction: SolanaSignTransaction,
  stellarSignTransaction: StellarSignTransaction,
  getAddress: AddressConfirmationFlow,
  ethereumGetAddress: AddressConfirmationFlow,
  cardanoGetAddress: AddressConfirmationFlow,
  rippleGetAddress: AddressConfirmationFlow,
  solanaGetAddress: AddressConfirmationFlow,
  tezosGetAddress: AddressConfirmationFlow,
  tronGetAddress: AddressConfirmationFlow,
  stellarGetAddress: AddressConfirmationFlow,
  moneroGetAddress: AddressConfirmationFlow,
  getPublicKey: AddressConfirmationFlow,
  ethereumGetPublicKey: AddressConfirmationFlow,
  cardanoGetPublicKey: AddressConfirmationFlow,
  solanaGetPublicKey: AddressConfirmationFlow,
  tezosGetPublicKey: AddressConfirmationFlow,
};

export function createPopupFlow(call: ConnectPopupCall, tools: FlowTools): CommonPopupFlow {
  const Flow = Object.hasOwn(flows, call.method) ? flows[call.method] : undefined;
  return new (Flow ?? CommonPopupFlow)(call, tools);
}
