import { AnimatedView, Hint } from '@velto-native/atoms';
import { useField } from '@velto-native/forms';
import { isTranslationKey, useTranslate } from '@velto-native/intl';
import { useNativeStyles } from '@velto-native/theme';
import { FadeIn, FadeOut } from 'react-native-reanimated';
import { getOutputFieldName } from '../form/formValues';

type AmountErrorMessageProps = { outputIndex: number; isFiatDisplayed: boolean };

export function AmountErrorMessage({ outputIndex, isFiatDisplayed }: AmountErrorMessageProps) {
  const { errorMessage } = useField({ name: getOutputFieldName(outputIndex, 'amount') });
  const { translate } = useTranslate();
  const { spacings } = useNativeStyles().utils;
  if (!errorMessage) return null;
  return (
    <AnimatedView
      entering={FadeIn}
      exiting={FadeOut}
      style={{ paddingHorizontal: isFiatDisplayed ? spacings.sp16 : 0 }}
    >
      <Hint variant="error">
        {isTranslationKey(errorMessage) ? translate(errorMessage) : errorMessage}
      </Hint>
    </AnimatedView>
  );
}
