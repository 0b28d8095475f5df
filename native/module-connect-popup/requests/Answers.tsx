import { Button, ButtonPair, VStack } from '@velto-native/atoms';
import { Translation, type TranslationKey } from '@velto-native/intl';
import { useEndRequest } from './useEndRequest';

type AnswersProps = {
  yes: TranslationKey;
  onYes?: () => void;
  onNo?: () => void;
  isDisabled?: boolean;
  /** To refuse is the likely answer; going on is the quiet one. */
  isDanger?: boolean;
};

/** Yes and no to what another app asks for. */
export function Answers({ yes, onYes, onNo, isDisabled = false, isDanger = false }: AnswersProps) {
  const { approve, refuse: refuseCall } = useEndRequest();
  const refuse = onNo ?? refuseCall;
  const no = <Translation id="moduleConnectPopup.refuse" />;
  const goOn = {
    onPress: onYes ?? approve,
    isDisabled,
    testID: '@connect-popup/yes',
    children: <Translation id={yes} />,
  };
  if (isDanger)
    return (
      <VStack spacing="sp12">
        <Button onPress={refuse} testID="@connect-popup/no">
          {no}
        </Button>
        <Button intent="critical" priority="secondary" {...goOn} />
      </VStack>
    );
  return (
    <ButtonPair>
      <Button {...goOn} />
      <Button intent="neutral" priority="secondary" onPress={refuse} testID="@connect-popup/no">
        {no}
      </Button>
    </ButtonPair>
  );
}
