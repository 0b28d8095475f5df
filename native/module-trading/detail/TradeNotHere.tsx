import { StackActions, useNavigation } from '@react-navigation/native';
import { Button, PictogramTitleHeader } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { Screen, ScreenHeader, TradingStackRoutes } from '@velto-native/navigation';

const texts = 'moduleTrading.tradeHistory.detail.notHere';

/** Each wallet shows its own trades alone. */
export function TradeNotHere() {
  const navigation = useNavigation();
  return (
    <Screen
      header={<ScreenHeader closeActionType="back" />}
      footer={
        <Button
          isFullWidth
          onPress={() =>
            navigation.dispatch(StackActions.popTo(TradingStackRoutes.TradingHistoryList))
          }
          testID="@trading-history/detail/other-trades"
        >
          <Translation id={`${texts}.button`} />
        </Button>
      }
    >
      <PictogramTitleHeader
        variant="warning"
        title={<Translation id={`${texts}.title`} />}
        subtitle={<Translation id={`${texts}.description`} />}
      />
    </Screen>
  );
}
