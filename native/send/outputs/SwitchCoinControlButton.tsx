import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { AccountKey } from '@velto-common/wallet-types';
import { Button } from '@velto-native/atoms';
import { useTranslate } from '@velto-native/intl';
import { type SendStackParamList, SendStackRoutes } from '@velto-native/navigation';
import { useUtxoSelection } from '../coinControl';

type SwitchCoinControlButtonProps = {
  accountKey: AccountKey;
  /** What the payment needs, in the smallest unit. */
  amount?: string;
};

export function SwitchCoinControlButton({ accountKey, amount }: SwitchCoinControlButtonProps) {
  const navigation = useNavigation<NativeStackNavigationProp<SendStackParamList>>();
  const { translate } = useTranslate();
  const { selectedUtxos, totalSelectedAmount, isCoinControlEnabled } = useUtxoSelection(accountKey);
  const isShort = isCoinControlEnabled && !!amount && totalSelectedAmount.lt(amount);
  const getLook = () => {
    if (!isCoinControlEnabled) return { intent: 'neutral', priority: 'secondary' } as const;
    return { intent: isShort ? 'warning' : 'brand', priority: 'primary' } as const;
  };
  const label = translate('moduleSend.coinControl.cta');
  return (
    <Button
      {...getLook()}
      size="small"
      iconLeft="coins"
      onPress={() =>
        navigation.navigate(SendStackRoutes.SendUtxo, { accountKey, amount: amount ?? '' })
      }
      testID="@send/coin-control"
    >
      {isCoinControlEnabled ? `${label} • ${selectedUtxos.length}` : label}
    </Button>
  );
}
