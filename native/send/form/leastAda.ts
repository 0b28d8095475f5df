import { BigNumber } from '@korvel/utils';
import { MIN_CARDANO_AMOUNT_FOR_SEND } from '@velto-common/wallet-constants';
import type {
  AmountInSubunits,
  FormOutput,
  PrecomposedTransaction,
} from '@velto-common/wallet-types';
import type { NetworkSymbol } from '@velto-networks/core';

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
