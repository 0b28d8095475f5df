import { KorvelConnect, UI_RESPONSE } from '@korvel/connect';
import { selectKhpLastCode, selectKhpPairingRequestId } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import {
  Box,
  Button,
  CenteredTitleHeader,
  HStack,
  InlineAlertText,
  Spinner,
  VStack,
} from '@velto-native/atoms';
import { Translation, useTranslate } from '@velto-native/intl';
import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { DigitBox } from './DigitBox';

const DIGITS = 6;

type CodeFieldProps = { code: string; isEditable: boolean; onChange: (code: string) => void };

/** One field under all boxes, so that pasting, deleting and the phone's suggestions work. */
function CodeField({ code, isEditable, onChange }: CodeFieldProps) {
  const { translate } = useTranslate();
  const [isFocused, setIsFocused] = useState(false);
  return (
    <View>
      <HStack aria-hidden spacing="sp4" justifyContent="center">
        {Array.from({ length: DIGITS }, (_, index) => (
          <DigitBox
            // biome-ignore lint/suspicious/noArrayIndexKey: a place in the code
            key={index}
            value={code[index] ?? ''}
            isFocused={isFocused && isEditable && index === Math.min(code.length, DIGITS - 1)}
          />
        ))}
      </HStack>
      <TextInput
        value={code}
        editable={isEditable}
        onChangeText={(text) => onChange(text.replace(/\D/g, '').slice(0, DIGITS))}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        accessibilityLabel={translate('khp.codeEntry.label')}
        inputMode="numeric"
        autoComplete="off"
        autoFocus
        caretHidden
        testID="@khp/code-input"
        style={[StyleSheet.absoluteFill, { opacity: 0 }]}
      />
    </View>
  );
}

/** The user types what the device shows; it goes there with the last digit. */
export function KhpCodeEntryScreenContent({ onRetry }: { onRetry: () => void }) {
  const [code, setCode] = useState('');
  const requestId = useSelector(selectKhpPairingRequestId) ?? undefined;
  const isComplete = code.length === DIGITS;
  const isRefused = useSelector(selectKhpLastCode) === code;

  const change = (tag: string) => {
    setCode(tag);
    if (tag.length === DIGITS)
      KorvelConnect.uiResponse({
        type: UI_RESPONSE.RECEIVE_KHP_PAIRING_TAG,
        payload: { tag },
        requestId,
      });
  };
  return (
    <VStack flex={1} justifyContent="space-between" spacing="sp24">
      <VStack spacing="sp32">
        <CenteredTitleHeader
          titleVariant="headline-md"
          title={<Translation id="khp.codeEntry.title" />}
          subtitle={<Translation id="khp.codeEntry.subtitle" />}
        />
        <CodeField code={code} isEditable={!isComplete} onChange={change} />
        {isRefused && (
          <InlineAlertText variant="critical">
            <Translation id="khp.codeEntry.refused" />
          </InlineAlertText>
        )}
        {isComplete && !isRefused && (
          <Box alignItems="center">
            <Spinner loadingState="idle" />
          </Box>
        )}
      </VStack>
      {isRefused && (
        <Button onPress={onRetry} testID="@khp/retry">
          <Translation id="generic.buttons.tryAgain" />
        </Button>
      )}
    </VStack>
  );
}
