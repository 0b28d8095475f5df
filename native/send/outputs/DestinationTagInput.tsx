import { TextInputField } from '@velto-native/forms';
import { useTranslate } from '@velto-native/intl';
import { useSendScope } from './sendScope';

/** Exchanges know by it whose payment has come. */
export function DestinationTagInput() {
  const { account } = useSendScope();
  const { translate } = useTranslate();
  const isTag = account.networkType === 'ripple';
  return (
    <TextInputField
      name="destinationTag"
      label={translate(isTag ? 'moduleSend.outputs.destinationTag' : 'moduleSend.outputs.memo')}
      hint={translate('moduleSend.outputs.tagHint')}
      keyboardType={isTag ? 'number-pad' : 'default'}
      autoCapitalize="none"
      autoCorrect={false}
      testID="@send/destination-tag"
    />
  );
}
