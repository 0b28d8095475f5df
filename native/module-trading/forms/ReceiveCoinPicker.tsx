import { useNavigation } from '@react-navigation/native';
import { useSelector } from '@velto-common/redux-utils';
import {
  cryptoIdToNetworkAndContractAddress,
  selectTradingCoinSymbolByCryptoId,
  selectTradingReceiveCoin,
} from '@velto-common/trading';
import { TokenIcon } from '@velto-native/icons';
import { useTranslate } from '@velto-native/intl';
import { RootStackRoutes, TradingStackRoutes } from '@velto-native/navigation';
import { Picker } from './Picker';

export function ReceiveCoinPicker({ tradingType }: { tradingType: 'buy' | 'exchange' }) {
  const navigation = useNavigation();
  const { translate } = useTranslate();
  const cryptoId = useSelector((state) => selectTradingReceiveCoin(state, tradingType));
  const symbol = useSelector((state) => selectTradingCoinSymbolByCryptoId(state, cryptoId));
  const { network, contractAddress } = cryptoIdToNetworkAndContractAddress(cryptoId);
  return (
    <Picker
      accessibilityLabel={translate('moduleTrading.form.chooseCoin', { name: symbol ?? '' })}
      picture={
        network && (
          <TokenIcon
            networkSymbol={network.symbol}
            contractAddress={contractAddress}
            tokenSymbol={symbol}
            size={20}
          />
        )
      }
      onPress={() =>
        navigation.navigate(RootStackRoutes.TradingStack, {
          screen: TradingStackRoutes.TradingTradeableAsset,
          params: { tradingType },
        })
      }
      testID="@trading/coin"
    >
      {symbol ?? network?.displaySymbol ?? translate('moduleTrading.sending.choose')}
    </Picker>
  );
}
