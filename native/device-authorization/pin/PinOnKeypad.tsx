import { KorvelConnect, UI_RESPONSE } from '@korvel/connect';
import { DeviceModelInternal } from '@korvel/device-models';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import { Box, CenteredTitleHeader, HStack, Text, VStack } from '@velto-native/atoms';
import { Form, useForm } from '@velto-native/forms';
import { Translation } from '@velto-native/intl';
import { typographyStylesBase, useReadingScale } from '@velto-native/theme';
import { useRef } from 'react';
import { ScrollView, useWindowDimensions } from 'react-native';
import { promptAnswered, selectPinRequestId, selectPinRequestType } from '../authorizationSlice';
import { DevicePinImage } from './DevicePinImage';
import { PinFormControlButtons } from './PinFormControlButtons';
import { PinMatrixButton } from './PinMatrixButton';
import { pinFormSchema, usePinLength } from './pinForm';

/** Where there is room, a picture shows where to look. */
const TALL = 720;
const PICTURE_SHARE = 0.22;

const ROWS = ['123', '456', '789'];

function EnteredDots() {
  const length = usePinLength();
  return (
    <Text
      variant="headline-lg"
      textAlign="center"
      numberOfLines={1}
      accessibilityLiveRegion="polite"
      accessibilityLabel={`${length}`}
      style={{ minHeight: typographyStylesBase['headline-lg'].lineHeight }}
    >
      {'•'.repeat(length)}
    </Text>
  );
}

/** By the device's word for the PIN that it wants. */
const variants: Partial<Record<string, 'current' | 'new' | 'confirm'>> = {
  PinMatrixRequestType_NewFirst: 'new',
  PinMatrixRequestType_NewSecond: 'confirm',
};

type PinOnKeypadProps = {
  /** The PIN is on its way to the device. */
  onSuccess?: () => void;
};

/** For devices without keys of their own: they show the figures, the phone takes their places. */
export function PinOnKeypad(props: PinOnKeypadProps) {
  const type = useSelector(selectPinRequestType) ?? '';
  // What was typed of one PIN is no beginning of the next.
  return <Keypad key={type} variant={variants[type] ?? 'current'} {...props} />;
}

function Keypad({
  variant,
  onSuccess,
}: PinOnKeypadProps & { variant: 'current' | 'new' | 'confirm' }) {
  const dispatch = useDispatch();
  const requestId = useSelector(selectPinRequestId);
  const { height } = useWindowDimensions();
  const hasRoomForPicture = height >= TALL * useReadingScale();
  const scrollView = useRef<ScrollView>(null);
  const form = useForm({ defaultValues: { pin: '' }, validation: pinFormSchema });
  const submit = form.handleSubmit(({ pin }) => {
    form.reset();
    KorvelConnect.uiResponse({ type: UI_RESPONSE.RECEIVE_PIN, payload: pin, requestId });
    onSuccess?.();
    dispatch(promptAnswered());
  });
  return (
    <Form form={form}>
      <VStack flex={1} spacing="sp24" testID="@device-authorization/pin-keypad">
        <ScrollView
          ref={scrollView}
          // Where not all of it fits, the keys go before the explanation.
          onContentSizeChange={() => scrollView.current?.scrollToEnd({ animated: false })}
          showsVerticalScrollIndicator={false}
          style={{ flex: 1 }}
          contentContainerStyle={{ flexGrow: 1 }}
        >
          <VStack flex={1} justifyContent="space-between" spacing="sp24">
            <CenteredTitleHeader
              titleVariant="headline-md"
              title={<Translation id={`moduleConnectDevice.pinKeypad.title.${variant}`} />}
              subtitle={<Translation id="moduleConnectDevice.pinKeypad.subtitle" />}
            />
            {hasRoomForPicture && (
              <DevicePinImage
                deviceModel={DeviceModelInternal.QA10}
                maxHeight={PICTURE_SHARE * height}
              />
            )}
            <VStack spacing="sp16">
              <EnteredDots />
              <VStack spacing="sp12" alignItems="center">
                {ROWS.map((row) => (
                  <HStack key={row} spacing="sp12">
                    {[...row].map((value) => (
                      <PinMatrixButton key={value} value={value} />
                    ))}
                  </HStack>
                ))}
              </VStack>
            </VStack>
          </VStack>
        </ScrollView>
        <Box style={{ height: 96 }}>
          <PinFormControlButtons onSubmit={submit} />
        </Box>
      </VStack>
    </Form>
  );
}
