// Sites ask a wallet for these things. Libraries that the app itself doesn't use judge the answers.
import { createPublicKey, verify } from 'node:crypto';
import { encodeTronContractRawData, tronAddressToHex, tronTxIdFromRawData } from '@korvel/tron';
import { bytesToHex, hexToBytes } from '@korvel/utils';
import {
  appendTransactionMessageInstruction,
  blockhash,
  compileTransaction,
  createNoopSigner,
  createTransactionMessage,
  getBase58Encoder,
  getBase64EncodedWireTransaction,
  pipe,
  setTransactionMessageFeePayer,
  setTransactionMessageLifetimeUsingBlockhash,
  address as toSolanaAddress,
} from '@solana/kit';
import { getTransferSolInstruction } from '@solana-program/system';
import {
  Account,
  Asset,
  BASE_FEE,
  Keypair,
  Networks,
  Operation,
  TransactionBuilder,
} from '@stellar/stellar-sdk/base';
import type { Chains } from '@velto-simulators/chains';
import { crypto as bitcoinCrypto, payments } from 'bitcoinjs-lib';
import { computeAddress, SigningKey, verifyMessage, verifyTypedData } from 'ethers';

/** Each chain leads to the first account that the wallet has given to the site there. */
export type Accounts = Record<string, string>;

export type SiteRequest = {
  chain: string;
  method: string;
  params: unknown;
  check: (result: never) => boolean;
};

export const CHAINS = {
  ethereum: 'eip155:1',
  base: 'eip155:8453',
  bitcoin: 'bip122:000000000019d6689c085ae165831e93',
  solana: 'solana:5eykt4UsFv8P8NJdTREpY1vzqKqZKvdp',
  stellar: 'stellar:pubnet',
  tron: 'tron:0x2b6653dc',
} as const;

const FRIENDS = {
  eth: '0x52908400098527886e0f7030069857d2e4169ee7',
  btc: 'bc1qw508d6qejxtdg4y5r3zarvary0c5xw7kv8f3t4',
  sol: '9WzDXwBbmkg8ZTbNMqUxvQRAyrZzDsGYdLVL9zYtAWWM',
  xlm: 'GA5ZSEJYB37JRC5AVCIA5MOP4RHTM335X2KGX3IHOJAPP5RE34K4KZVN',
  trx: 'TLa2f6VPqDgRE67v1736s7bJ8Ray5wYjU7',
};

const verifyEd25519 = (message: Uint8Array, publicKey: Uint8Array, signature: Uint8Array) =>
  verify(
    null,
    message,
    createPublicKey({
      key: Buffer.concat([Buffer.from('302a300506032b6570032100', 'hex'), publicKey]),
      format: 'der',
      type: 'spki',
    }),
    signature,
  );

const permit = (chainId: number, owner: string) => ({
  types: {
    EIP712Domain: [
      { name: 'name', type: 'string' },
      { name: 'chainId', type: 'uint256' },
    ],
    Offer: [
      { name: 'from', type: 'address' },
      { name: 'text', type: 'string' },
    ],
  },
  primaryType: 'Offer',
  domain: { name: 'Tideswap', chainId },
  message: { from: owner, text: 'One coin for another.' },
});

const compactSize = (length: number) =>
  length < 253 ? [length] : [253, length & 255, length >> 8];

/** The signer's address follows from the signature, as in Bitcoin's first wallet. */
function recoverBitcoinSigner(message: string, signature: string): string | undefined {
  const head = Buffer.from('\x18Bitcoin Signed Message:\n', 'latin1');
  const text = Buffer.from(message);
  const all = Buffer.concat([head, Buffer.from(compactSize(text.length)), text]);
  const bytes = Buffer.from(signature, 'hex');
  const yParity = ((bytes[0]! - 27) & 1) as 0 | 1;
  const [r, s] = [bytes.subarray(1, 33), bytes.subarray(33)].map(
    (part) => `0x${part.toString('hex')}`,
  );
  const key = SigningKey.recoverPublicKey(bitcoinCrypto.hash256(all), { r: r!, s: s!, yParity });
  const pubkey = Buffer.from(SigningKey.computePublicKey(key, true).slice(2), 'hex');
  return payments.p2wpkh({ pubkey }).address;
}

/** Chains are read when the site asks, as payments have to fit them. */
export function createSiteRequests(chains: Chains, getAccounts: () => Accounts) {
  const own = (chain: string): string => {
    const address = getAccounts()[chain];
    if (!address) throw new Error(`The wallet has given no account on ${chain}`);
    return address;
  };
  const evm = (method: string, params: unknown, check: SiteRequest['check']): SiteRequest => ({
    chain: CHAINS.ethereum,
    method,
    params,
    check,
  });
  const isSent = (txid: string) => {
    const { ledger } = chains.evm('eth');
    return ledger.entries.has(txid.toLowerCase());
  };
  const message = 'Hello from Tideswap.';
  const hexMessage = `0x${Buffer.from(message).toString('hex')}`;

  const solana = (): { wire: string; bytes: Uint8Array } => {
    const latest = chains.solana('sol').ledger.latestBlockhash();
    const source = createNoopSigner(toSolanaAddress(own(CHAINS.solana)));
    const instruction = getTransferSolInstruction({
      source,
      destination: toSolanaAddress(FRIENDS.sol),
      amount: 50_000_000n,
    });
    const lifetime = {
      blockhash: blockhash(latest.blockhash),
      lastValidBlockHeight: BigInt(latest.lastValidBlockHeight),
    };
    const transaction = compileTransaction(
      pipe(
        createTransactionMessage({ version: 'legacy' }),
        (draft) => setTransactionMessageFeePayer(source.address, draft),
        (draft) => setTransactionMessageLifetimeUsingBlockhash(lifetime, draft),
        (draft) => appendTransactionMessageInstruction(instruction, draft),
      ),
    );
    return {
      wire: getBase64EncodedWireTransaction(transaction),
      bytes: Uint8Array.from(transaction.messageBytes),
    };
  };

  const stellar = () => {
    const address = own(CHAINS.stellar);
    const sequence = chains.stellar('xlm').ledger.accounts.get(address)?.sequence ?? 0n;
    const networkPassphrase = Networks.PUBLIC;
    const transaction = new TransactionBuilder(new Account(address, String(sequence)), {
      fee: BASE_FEE,
      networkPassphrase,
    })
      .addOperation(
        Operation.payment({ destination: FRIENDS.xlm, asset: Asset.native(), amount: '12.5' }),
      )
      .setTimeout(300)
      .build();
    return { address, transaction };
  };

  return {
    message: () =>
      evm(
        'personal_sign',
        [hexMessage, own(CHAINS.ethereum)],
        (signature: string) => verifyMessage(message, signature) === own(CHAINS.ethereum),
      ),
    typedData: (chainId = 1) => {
      const data = permit(chainId, own(CHAINS.ethereum));
      const { EIP712Domain: _, ...types } = data.types;
      const params = [own(CHAINS.ethereum), JSON.stringify(data)];
      return evm(
        'eth_signTypedData_v4',
        params,
        (signature: string) =>
          verifyTypedData(data.domain, types, data.message, signature) === own(CHAINS.ethereum),
      );
    },
    payment: () =>
      evm(
        'eth_sendTransaction',
        [{ from: own(CHAINS.ethereum), to: FRIENDS.eth, value: '0x2386f26fc10000' }],
        isSent,
      ),
    switchChain: (): SiteRequest =>
      evm('wallet_switchEthereumChain', [{ chainId: '0x1' }], (answer) => answer === null),
    bitcoinAddresses: (): SiteRequest => ({
      chain: CHAINS.bitcoin,
      method: 'getAccountAddresses',
      params: { account: own(CHAINS.bitcoin) },
      check: (list: { address: string }[]) => list[0]?.address === own(CHAINS.bitcoin),
    }),
    bitcoinMessage: (): SiteRequest => ({
      chain: CHAINS.bitcoin,
      method: 'signMessage',
      params: { account: own(CHAINS.bitcoin), message },
      check: ({ address, signature }: { address: string; signature: string }) =>
        address === own(CHAINS.bitcoin) && recoverBitcoinSigner(message, signature) === address,
    }),
    bitcoinPayment: (): SiteRequest => ({
      chain: CHAINS.bitcoin,
      method: 'sendTransfer',
      params: { account: own(CHAINS.bitcoin), recipientAddress: FRIENDS.btc, amount: '25000' },
      check: ({ txid }: { txid: string }) => chains.bitcoin('btc').ledger.entries.has(txid),
    }),
    solanaSignature: (): SiteRequest => {
      const { wire, bytes } = solana();
      return {
        chain: CHAINS.solana,
        method: 'solana_signTransaction',
        params: { transaction: wire },
        check: ({ signature }: { signature: string }) => {
          const key = getBase58Encoder().encode(own(CHAINS.solana));
          const signed = getBase58Encoder().encode(signature);
          return verifyEd25519(bytes, Uint8Array.from(key), Uint8Array.from(signed));
        },
      };
    },
    solanaPayment: (): SiteRequest => ({
      chain: CHAINS.solana,
      method: 'solana_signAndSendTransaction',
      params: { transaction: solana().wire },
      check: ({ signature }: { signature: string }) => signature.length > 60,
    }),
    stellarSignature: (): SiteRequest => {
      const { address, transaction } = stellar();
      return {
        chain: CHAINS.stellar,
        method: 'stellar_signXDR',
        params: { xdr: transaction.toXdr() },
        check: ({ signedXDR }: { signedXDR: string }) => {
          const signed = TransactionBuilder.fromXdr(signedXDR, Networks.PUBLIC);
          const [signature] = signed.signatures;
          return Keypair.fromPublicKey(address).verify(transaction.hash(), signature!.signature);
        },
      };
    },
    stellarPayment: (): SiteRequest => ({
      chain: CHAINS.stellar,
      method: 'stellar_signAndSubmitXDR',
      params: { xdr: stellar().transaction.toXdr() },
      check: ({ status }: { status: string }) => status === 'success',
    }),
    tronSignature: (): SiteRequest => {
      const address = own(CHAINS.tron);
      const value = {
        owner_address: tronAddressToHex(address)!,
        to_address: tronAddressToHex(FRIENDS.trx)!,
        amount: 1_000_000,
      };
      const contract = { type: 'TransferContract' as const, parameter: { value } };
      const now = Date.now();
      const fields = {
        ref_block_bytes: '0001',
        ref_block_hash: '0011223344556677',
        expiration: now + 60_000,
        timestamp: now,
      };
      const rawDataHex = bytesToHex(encodeTronContractRawData(contract, fields));
      const txID = tronTxIdFromRawData(rawDataHex);
      const raw_data = { ...fields, contract: [contract] };
      return {
        chain: CHAINS.tron,
        method: 'tron_signTransaction',
        params: { address, transaction: { txID, raw_data, raw_data_hex: rawDataHex } },
        check: ({ signature: [signature = ''] }: { signature: string[] }) => {
          const [r, s] = [signature.slice(0, 64), signature.slice(64, 128)];
          const yParity = ((Number.parseInt(signature.slice(128), 16) - 27) & 1) as 0 | 1;
          const parts = { r: `0x${r}`, s: `0x${s}`, yParity };
          const key = SigningKey.recoverPublicKey(hexToBytes(txID), parts);
          return `41${computeAddress(key).slice(2).toLowerCase()}` === tronAddressToHex(address);
        },
      };
    },
  };
}
