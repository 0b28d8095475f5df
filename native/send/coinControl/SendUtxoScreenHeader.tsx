import type { AccountKey } from '@velto-common/wallet-types';
import { useAlert } from '@velto-native/alerts';
import { IconButton } from '@velto-native/atoms';
import { Translation, useTranslate } from '@velto-native/intl';
import { ScreenHeader } from '@velto-native/navigation';
import { useUtxoSelection } from './selection';

type SendUtxoScreenHeaderProps = { accountKey: AccountKey; onDelete?: () => void };

const texts = 'moduleSend.coinControl.disable';

export function SendUtxoScreenHeader({ accountKey, onDelete }: SendUtxoScreenHeaderProps) {
  const { showAlert } = useAlert();
  const { translate } = useTranslate();
  const { isCoinControlEnabled, setSelectedUtxos } = useUtxoSelection(accountKey);
  const askToForget = () =>
    showAlert({
      title: <Translation id={`${texts}.title`} />,
      description: <Translation id={`${texts}.description`} />,
      primaryButtonTitle: <Translation id={`${texts}.primaryButton`} />,
      primaryButtonColorProps: { intent: 'critical', priority: 'primary' },
      onPressPrimaryButton: () => {
        setSelectedUtxos([]);
        onDelete?.();
      },
      secondaryButtonTitle: <Translation id={`${texts}.secondaryButton`} />,
      secondaryButtonColorProps: { intent: 'critical', priority: 'secondary' },
    });
  return (
    <ScreenHeader
      closeActionType="close"
      title={<Translation id="moduleSend.coinControl.title" />}
      rightIcon={
        isCoinControlEnabled && (
          <IconButton
            iconName="trash"
            intent="critical"
            priority="secondary"
            size="medium"
            accessibilityLabel={translate(`${texts}.primaryButton`)}
            testID="@send/utxo/forget"
            onPress={askToForget}
          />
        )
      }
    />
  );
}
