import type { BigNumber } from '@korvel/utils';

/**
 * A mark that a plain value may take and that two differently marked values can't exchange: a
 * literal "1.5" is accepted as whole coins, an amount of satoshis is not.
 */
export type Marked<T, Name extends string> = T & { readonly __mark?: Name };

/** Whole coins or whole tokens. */
export type AmountInUnits<T extends string | BigNumber = string> = Marked<T, 'units'>;
/** The smallest unit: satoshi, wei, lamport, drop, stroop. */
export type AmountInSubunits<T extends string | BigNumber = string> = Marked<T, 'subunits'>;
/** An amount in the currency that the user values everything in. */
export type BaseCurrencyAmount = Marked<BigNumber, 'base currency'>;

/** An EVM contract, a Solana mint, a Cardano asset, a Stellar asset key. */
export type TokenAddress = Marked<string, 'token address'>;
export type TokenSymbol = Marked<string, 'token symbol'>;
