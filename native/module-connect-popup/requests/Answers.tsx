import { Button, ButtonPair, VStack } from '@velto-native/atoms';
import { Translation, type TranslationKey } from '@velto-native/intl';
import { useEffect, useState } from 'react';
import { useEndRequest } from './useEndRequest';

/** Milliseconds. Strangers choose the moment at which they ask, and each yes stands where the last one stood. */
const PRESS_IS_EARLY = 500;

/** A press that was meant for what the screen showed before, or a double one, answers no question. */
function useCanBeMeant(): boolean {
  const [canBeMeant, setCanBeMeant] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setCanBeMeant(true), PRESS_IS_EARLY);
    return () => clearTimeout(timer);
  }, []);
  return canBeMeant;
}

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
  const canBeMeant = useCanBeMeant();
  const no = <Translation id="moduleConnectPopup.refuse" />;
  const goOn = {
    onPress: onYes ?? approve,
    isDisabled: isDisabled || !canBeMeant,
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
