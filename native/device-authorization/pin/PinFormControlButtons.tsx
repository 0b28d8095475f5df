import { Button, HStack, IconButton } from '@velto-native/atoms';
import { useFormContext } from '@velto-native/forms';
import { Translation, useTranslate } from '@velto-native/intl';
import { useNativeStyles } from '@velto-native/theme';
import { useEffect, useState } from 'react';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { type PinFormValues, usePinLength } from './pinForm';

const APPEARS_IN = 100;
/** Until the row has been measured. */
const USUAL_HEIGHT = 80;

/** Comes up with the first key. */
export function PinFormControlButtons({ onSubmit }: { onSubmit: () => void }) {
  const { setValue, getValues } = useFormContext<PinFormValues>();
  const { translate } = useTranslate();
  const { spacings } = useNativeStyles().utils;
  const isEmpty = usePinLength() === 0;
  const [fullHeight, setFullHeight] = useState(USUAL_HEIGHT);
  const height = useSharedValue(0);
  useEffect(() => {
    height.value = withTiming(isEmpty ? 0 : fullHeight, { duration: APPEARS_IN });
  }, [isEmpty, fullHeight, height]);
  const animatedStyle = useAnimatedStyle(() => ({ height: height.value }));
  return (
    <Animated.View
      aria-hidden={isEmpty}
      pointerEvents={isEmpty ? 'none' : 'auto'}
      style={[
        { position: 'absolute', left: 0, right: 0, top: 0, overflow: 'hidden' },
        animatedStyle,
      ]}
    >
      <HStack
        spacing="sp12"
        alignItems="center"
        onLayout={({ nativeEvent }) => setFullHeight(nativeEvent.layout.height)}
        style={{ paddingTop: spacings.sp24 }}
      >
        <IconButton
          iconName="arrowLeft"
          intent="neutral"
          priority="secondary"
          accessibilityLabel={translate('moduleConnectDevice.pinKeypad.delete')}
          onPress={() => setValue('pin', getValues('pin').slice(0, -1))}
          testID="@device-authorization/pin-delete"
        />
        <Button style={{ flex: 1 }} onPress={onSubmit} testID="@device-authorization/pin-submit">
          <Translation id="moduleConnectDevice.pinKeypad.submit" />
        </Button>
      </HStack>
    </Animated.View>
  );
}
