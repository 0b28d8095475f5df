import { BigNumber } from '@korvel/utils';
import { useNavigation } from '@react-navigation/native';
import { selectIsPortfolioTrackerDevice } from '@velto-common/device';
import { selectHasRunningDiscovery } from '@velto-common/discovery';
import { useSelector } from '@velto-common/redux-utils';
import { selectTradingCoinSymbolByCryptoId, selectTradingCoins } from '@velto-common/trading';
import { AccountLabel } from '@velto-native/accounts';
import { BannerInline, Box, HStack, TextButton, useHideFigures, VStack } from '@velto-native/atoms';
import { TokenIcon } from '@velto-native/icons';
import { Translation, useTranslate } from '@velto-native/intl';
import { RootStackRoutes, TradingStackRoutes } from '@velto-native/navigation';
import { useTradeAmounts } from '../atoms';
import { AmountField, MOST_COIN_DECIMALS, Picker } from '../forms';
import type { PaidTradeType } from '../transaction/tradeForm';
import { type SendSide, selectFirstSendKey } from './useSendSide';

type SendAmountFieldProps = {
  type: PaidTradeType;
  name: string;
  side: SendSide | undefined;
  value: string;
  /** The account can give so much at most. The amount is known after a while. */
  max: string | undefined;
  onChange: (value: string) => void;
};

export const isMoreThan = (value: string, max: string | undefined): boolean =>
  max !== undefined && new BigNumber(value || 0).gt(max);

/** The user reads why the field stays empty. */
function NothingToGive() {
  const isWatched = useSelector(selectIsPortfolioTrackerDevice);
  const isNothingThere = useSelector(
    (state) =>
      selectFirstSendKey(state) === undefined &&
      selectTradingCoins(state) !== undefined &&
      !selectHasRunningDiscovery(state),
  );
  if (!isNothingThere) return null;
  return (
    <Box paddingTop="sp8">
      <BannerInline
        intent="neutral"
        title={
          <Translation id={`moduleTrading.sending.${isWatched ? 'needsDevice' : 'noCoins'}`} />
        }
        testID="@trading/nothing-to-give"
      />
    </Box>
  );
}

/** The field also names the account and all that it can give. */
export function SendAmountField({ type, name, side, value, max, onChange }: SendAmountFieldProps) {
  const navigation = useNavigation();
  const { translate } = useTranslate();
  const { writeCoins } = useTradeAmounts();
  const hide = useHideFigures();
  const symbol = useSelector((state) => selectTradingCoinSymbolByCryptoId(state, side?.cryptoId));
  const balance = side && max !== undefined ? writeCoins(side.cryptoId, max) : '';
  const written = hide(balance);
  const isTooMuch = isMoreThan(value, max);
  const pick = () =>
    navigation.navigate(RootStackRoutes.TradingStack, {
      screen: TradingStackRoutes.TradingMyAsset,
      params: { tradingType: type },
    });
  return (
    <VStack spacing="sp4">
      <AmountField
        name={name}
        label={translate(`moduleTrading.form.${type === 'sell' ? 'youSell' : 'youPay'}`)}
        value={value}
        // A slow server tells of the coins while the user types: no digit may get lost until then.
        decimals={side?.token?.decimals ?? side?.network.decimals ?? MOST_COIN_DECIMALS}
        onChange={onChange}
        error={
          isTooMuch
            ? translate(`moduleTrading.sending.${side?.token ? 'moreThanThere' : 'tooMuch'}`, {
                amount: written,
              })
            : undefined
        }
        picker={
          <Picker
            accessibilityLabel={translate('moduleTrading.form.chooseCoin', { name: symbol ?? '' })}
            picture={
              side && (
                <TokenIcon
                  networkSymbol={side.network.symbol}
                  contractAddress={side.token?.contract}
                  tokenSymbol={symbol}
                  size={20}
                />
              )
            }
            onPress={pick}
            testID="@trading/send-coin"
          >
            {symbol ?? translate('moduleTrading.sending.choose')}
          </Picker>
        }
        testID="@trading/send-amount"
      />
      {!side && <NothingToGive />}
      {side && (
        <HStack
          alignItems="center"
          justifyContent="space-between"
          flexWrap="wrap"
          style={{ columnGap: 12 }}
        >
          <AccountLabel account={side.account} variant="body-sm" color="contentSecondary" />
          {max !== undefined && (
            <TextButton size="small" onPress={() => onChange(max)} testID="@trading/send-all">
              <Translation id="moduleTrading.sending.all" values={{ amount: written }} />
            </TextButton>
          )}
        </HStack>
      )}
    </VStack>
  );
}
