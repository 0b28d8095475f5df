import { StackActions, useNavigation } from '@react-navigation/native';
import { selectAccountByKey } from '@velto-common/accounts';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import { buyThunks, type TradingBuyTrade } from '@velto-common/trading';
import { Button } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { TradingStackRoutes } from '@velto-native/navigation';

/** A provider that wanted a login first takes the order only when it is made once more, from the purchase's preview. */
export function ContinuePurchaseButton({ trade }: { trade: TradingBuyTrade }) {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const isAccountHere = useSelector((state) => !!selectAccountByKey(state, trade.accountKey));
  if (!isAccountHere) return null;
  const goOn = () => {
    dispatch(buyThunks.resumeOrderThunk(trade));
    navigation.dispatch(StackActions.replace(TradingStackRoutes.TradingBuyPreview));
  };
  return (
    <Button isFullWidth onPress={goOn} testID="@trading-history/detail/continue-purchase">
      <Translation id="moduleTrading.tradingBuyPreviewScreen.title" />
    </Button>
  );
}
