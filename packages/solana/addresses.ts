import { concatBytes, utf8ToBytes } from '@korvel/utils';
import { ed25519 } from '@noble/curves/ed25519.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { base58 } from '@scure/base';
import { type Address, address } from '@solana/kit';
import { type TokenProgramName, tokenProgramsInfo } from './constants';

// The client library derives these with a browser's own cryptography, which phones lack.

export const ASSOCIATED_TOKEN_PROGRAM = address('ATokenGPvbdGVxr1b2hvZbsiqW5xWH25efTNsLJA8knL');

const PROGRAM_MARK = utf8ToBytes('ProgramDerivedAddress');

function isOnCurve(bytes: Uint8Array): boolean {
  try {
    ed25519.Point.fromBytes(bytes);
    return true;
  } catch {
    return false;
  }
}

/** An address that no private key can ever sign for: the program alone disposes of it. */
function deriveProgramAddress(program: string, seeds: readonly Uint8Array[]): Address {
  for (let bump = 255; bump >= 0; bump--) {
    const hash = sha256(
      concatBytes(...seeds, Uint8Array.of(bump), base58.decode(program), PROGRAM_MARK),
    );
    if (!isOnCurve(hash)) return address(base58.encode(hash));
  }
  throw new Error('No program address can be derived');
}

/** Where a wallet keeps a token, unless it says otherwise. */
export const deriveTokenAccount = (owner: string, mint: string, tokenProgram: string): Address =>
  deriveProgramAddress(
    ASSOCIATED_TOKEN_PROGRAM,
    [owner, tokenProgram, mint].map((text) => base58.decode(text)),
  );

export const getAssociatedTokenAccountAddress = async (
  owner: string,
  mint: string,
  program: TokenProgramName,
): Promise<Address> => deriveTokenAccount(owner, mint, tokenProgramsInfo[program].publicKey);

export const deriveAddressWithSeed = (base: string, seed: string, program: string): Address =>
  address(
    base58.encode(
      sha256(concatBytes(base58.decode(base), utf8ToBytes(seed), base58.decode(program))),
    ),
  );
