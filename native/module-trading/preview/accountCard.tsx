/*
 * Draws an account card with the coin amount that a trade moves into or out of the account.
 * TradingAccountCard decides whether there is enough to draw and whether the amount is still
 * loading, then hands a known amount to CryptoAmountRow. The row derives network, contract
 * address, coin info and fiat value from one crypto id, so its icon, title and both amounts speak
 * of the same coin.
 */
import { useSelector } from '@velto-common/redux-utils';
import {
  type CryptoId,
  cryptoIdToNetworkAndContractAddress,
  selectTradingCoinInfoByCryptoId,
} from '@velto-common/trading';
import { getNetworkDisplaySymbolName } from '@velto-common/wallet-config';
import type { Account } from '@velto-common/wallet-types';
import { AnimatedView, Box, BoxSkeleton } from '@velto-native/atoms';
import { AssetRow } from '@velto-native/formatters';
import { TokenIcon } from '@velto-native/icons';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { FadeIn } from 'react-native-reanimated';
import { NetworkAndAccountCard, useTradeAmounts } from '../atoms';
import { useFiatValue } from './useFiatValue';

/** Amounts "from" an account leave the user, and those "to" one arrive. */
export type AmountDirection = 'from' | 'to';

type CryptoAmountRowProps = {
  cryptoId: CryptoId;
  amount: string;
  direction: AmountDirection;
  style?: StyleProp<ViewStyle>;
};

export function CryptoAmountRow({ cryptoId, amount, direction, style }: CryptoAmountRowProps) {
  const { network, contractAddress } = cryptoIdToNetworkAndContractAddress(cryptoId);
  // The coin info can be missing from the store. The row is drawn even so, but a token then has no
  // title and its icon gets no symbol.
  const coin = useSelector((state) => selectTradingCoinInfoByCryptoId(state, cryptoId));
  const { writeCoins } = useTradeAmounts();
  const value = useFiatValue(cryptoId, amount);
  // This return has to stay below the hooks, because React needs the same hooks in the same order
  // in each render.
  if (!network) return null;
  // A contract address marks a token, which gets its own name and a network badge on its icon. A
  // network's own coin takes the network's display name and no badge.
  return (
    <Box style={style}>
      <AssetRow
        isLarge
        picture={
          <TokenIcon
            networkSymbol={network.symbol}
            contractAddress={contractAddress}
            tokenSymbol={coin?.symbol}
            showNetworkIcon={!!contractAddress}
          />
        }
        title={contractAddress ? coin?.name : getNetworkDisplaySymbolName(network.symbol)}
        amount={writeCoins(cryptoId, amount)}
        value={value}
        direction={direction === 'to' ? 'in' : 'out'}
        // The user is about to confirm this amount, so it is never hidden.
        discreetMode="disabled"
      />
    </Box>
  );
}

type TradingAccountCardProps = {
  account?: Account;
  cryptoId?: CryptoId;
  title: ReactNode;
  amount?: string;
  direction: AmountDirection;
  isAmountLoading?: boolean;
  testID?: string;
};

/**
 * Without an account or a crypto id there is no card at all. An amount that is absent but not
 * loading is drawn as "0", so a caller still waiting for a quote has to set isAmountLoading.
 */
export const TradingAccountCard = ({
  account,
  cryptoId,
  title,
  amount = '0',
  direction,
  isAmountLoading = false,
  testID,
}: TradingAccountCardProps) =>
  account && cryptoId ? (
    <NetworkAndAccountCard title={title} account={account} testID={testID}>
      {isAmountLoading ? (
        <Box padding="sp16">
          <BoxSkeleton height={24} width={136} />
        </Box>
      ) : (
        <AnimatedView entering={FadeIn}>
          <CryptoAmountRow cryptoId={cryptoId} amount={amount} direction={direction} />
        </AnimatedView>
      )}
    </NetworkAndAccountCard>
  ) : null;
