// What a signer allows contracts to do in his name.
import { bytesToHex } from '@korvel/utils';
import type { xdr } from '@stellar/stellar-sdk/base';
import { type DeviceScVal, toDeviceScVal, writeAddress } from './scVal';

type DeviceContractCall = {
  contract_address: string;
  function_name: string;
  args: DeviceScVal[];
};

export type DeviceCreateContractArgs = {
  contract_id_preimage: { type: 0; from_address: { address: string; salt: string } };
  executable: { type: 0; wasm_hash: string };
  constructor_args: DeviceScVal[];
};

export type DeviceAuthorizedInvocation = {
  function:
    | { type: 0; contract_fn: DeviceContractCall }
    | { type: 2; create_contract_v2_host_fn: DeviceCreateContractArgs };
  sub_invocations: DeviceAuthorizedInvocation[];
};

type DeviceAddressCredentials = {
  address: string;
  nonce: string;
  signature_expiration_ledger: number;
  signature: DeviceScVal;
};

export type DeviceDelegateSignature = {
  address: string;
  signature: DeviceScVal;
  nested_delegates: DeviceDelegateSignature[];
};

export type DeviceAuthorizationEntry = {
  credentials:
    | { type: 0 }
    | { type: 2; address_v2: DeviceAddressCredentials }
    | {
        type: 3;
        address_with_delegates: {
          address_credentials: DeviceAddressCredentials;
          delegates: DeviceDelegateSignature[];
        };
      };
  root_invocation: DeviceAuthorizedInvocation;
};

export const toDeviceContractCall = ({
  contractAddress,
  functionName,
  args,
}: xdr.InvokeContractArgs): DeviceContractCall => ({
  contract_address: writeAddress(contractAddress),
  function_name: functionName.toStringStrict(),
  args: args.map(toDeviceScVal),
});

function toDeviceCreateContractArgs({
  contractIdPreimage,
  executable,
  constructorArgs,
}: xdr.CreateContractArgsV2): DeviceCreateContractArgs {
  if (contractIdPreimage.type !== 'contractIdPreimageFromAddress')
    throw new Error(`Unsupported ContractIDPreimage type: ${contractIdPreimage.type}`);
  if (executable.type !== 'contractExecutableWasm')
    throw new Error(`Unsupported ContractExecutable type: ${executable.type}`);
  const { address, salt } = contractIdPreimage.fromAddress;
  return {
    contract_id_preimage: {
      type: 0,
      from_address: { address: writeAddress(address), salt: bytesToHex(salt.toBytes()) },
    },
    executable: { type: 0, wasm_hash: bytesToHex(executable.wasmHash.toBytes()) },
    constructor_args: constructorArgs.map(toDeviceScVal),
  };
}

function toDeviceFunction(
  called: xdr.SorobanAuthorizedFunction,
): DeviceAuthorizedInvocation['function'] {
  switch (called.type) {
    case 'sorobanAuthorizedFunctionTypeContractFn':
      return { type: 0, contract_fn: toDeviceContractCall(called.contractFn) };
    case 'sorobanAuthorizedFunctionTypeCreateContractV2HostFn':
      return {
        type: 2,
        create_contract_v2_host_fn: toDeviceCreateContractArgs(called.createContractV2HostFn),
      };
    default:
      throw new Error(`Unsupported SorobanAuthorizedFunction type: ${called.type}`);
  }
}

const toDeviceInvocation = (
  invocation: xdr.SorobanAuthorizedInvocation,
): DeviceAuthorizedInvocation => ({
  function: toDeviceFunction(invocation.function),
  sub_invocations: invocation.subInvocations.map(toDeviceInvocation),
});

const toDeviceAddressCredentials = ({
  address,
  nonce,
  signatureExpirationLedger,
  signature,
}: xdr.SorobanAddressCredentials): DeviceAddressCredentials => ({
  address: writeAddress(address),
  nonce: String(nonce),
  signature_expiration_ledger: signatureExpirationLedger,
  signature: toDeviceScVal(signature),
});

const toDeviceDelegate = ({
  address,
  signature,
  nestedDelegates,
}: xdr.SorobanDelegateSignature): DeviceDelegateSignature => ({
  address: writeAddress(address),
  signature: toDeviceScVal(signature),
  nested_delegates: nestedDelegates.map(toDeviceDelegate),
});

function toDeviceCredentials(
  credentials: xdr.SorobanCredentials,
): DeviceAuthorizationEntry['credentials'] {
  switch (credentials.type) {
    case 'sorobanCredentialsSourceAccount':
      return { type: 0 };
    case 'sorobanCredentialsAddressV2':
      return { type: 2, address_v2: toDeviceAddressCredentials(credentials.addressV2) };
    case 'sorobanCredentialsAddressWithDelegates': {
      const { addressCredentials, delegates } = credentials.addressWithDelegates;
      return {
        type: 3,
        address_with_delegates: {
          address_credentials: toDeviceAddressCredentials(addressCredentials),
          delegates: delegates.map(toDeviceDelegate),
        },
      };
    }
    default:
      throw new Error(`Unsupported SorobanCredentials type: ${credentials.type}`);
  }
}

export const toDeviceAuthorizationEntry = ({
  credentials,
  rootInvocation,
}: xdr.SorobanAuthorizationEntry): DeviceAuthorizationEntry => ({
  credentials: toDeviceCredentials(credentials),
  root_invocation: toDeviceInvocation(rootInvocation),
});
