import { CardanoAddressType, CardanoDerivationType } from '@korvel/messages';
import { BigNumber } from '@korvel/utils';
import { MIN_CARDANO_AMOUNT_FOR_SEND } from '@velto-common/wallet-constants';
import type {
  Account,
  AmountInSubunits,
  FormOutput,
  PrecomposedTransaction,
} from '@velto-common/wallet-types';
import type { AccountType, NetworkSymbol } from '@velto-networks/core';

// The mainnet is the only Cardano network here.
const MAINNET_PROTOCOL_MAGIC = 764824073;
const MAINNET_NETWORK_ID = 1;

export const getProtocolMagic = (_symbol: NetworkSymbol): number => MAINNET_PROTOCOL_MAGIC;
export const getNetworkId = (): number => MAINNET_NETWORK_ID;

/** How the recovery words become the first key: the paths of these accounts are the same. */
export function getDerivationType(accountType: AccountType): number {
  const { LEDGER, ICARUS, ICARUS_KORVEL } = CardanoDerivationType;
  if (accountType === 'ledger') return LEDGER;
  return accountType === 'legacy' ? ICARUS_KORVEL : ICARUS;
}

type IndexedAccount = Pick<Account, 'index'>;

export const getStakingPath = ({ index }: IndexedAccount): string => `m/1852'/1815'/${index}'/2/0`;

export function getAddressParameters(account: IndexedAccount, path: string) {
  const { REWARD, BASE } = CardanoAddressType;
  const stakingPath = getStakingPath(account);
  return path === stakingPath
    ? { addressType: REWARD, stakingPath }
    : { addressType: BASE, path, stakingPath };
}

/** Lovelaces that go with a token: it travels in an output that has to hold some of the coin as well. */
export function getCardanoTokenSendMinAdaAmount({
  outputs,
  composedFeeLevel,
}: {
  symbol: NetworkSymbol;
  outputs: readonly Pick<FormOutput, 'address' | 'token'>[];
  composedFeeLevel?: PrecomposedTransaction;
}): AmountInSubunits {
  const recipient = outputs.find(({ token }) => token)?.address;
  // Composing has found out what the output needs, which grows with the number of its tokens.
  const composed =
    composedFeeLevel?.type === 'final'
      ? composedFeeLevel.outputs.find(
          ({ address, tokenBundle, addressParameters }) =>
            tokenBundle?.length && !addressParameters && (!recipient || address === recipient),
        )
      : undefined;
  return new BigNumber(composed?.amount ?? MIN_CARDANO_AMOUNT_FOR_SEND).toFixed();
}

export const isCardanoTokenSendAdaInsufficient = ({
  balance,
  minAdaAmount,
}: {
  balance: AmountInSubunits;
  minAdaAmount: AmountInSubunits;
}): boolean => new BigNumber(balance).lt(minAdaAmount);
