import {
  AnimatedChevron,
  Card,
  ForeignText,
  HStack,
  PressableOpacity,
  Text,
  VStack,
} from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { useState } from 'react';

/** All that the other app has sent, for those who can read it. */
export function TechnicalDetails({ payload }: { payload: object }) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <Card>
      <VStack spacing="sp12">
        <PressableOpacity
          accessibilityRole="button"
          aria-expanded={isOpen}
          onPress={() => setIsOpen(!isOpen)}
          testID="@connect-popup/details"
        >
          <HStack alignItems="center" spacing="sp12">
            <Text variant="body-sm" color="contentSecondary" style={{ flex: 1 }}>
              <Translation id="moduleConnectPopup.details" />
            </Text>
            <AnimatedChevron isExpanded={isOpen} />
          </HStack>
        </PressableOpacity>
        {isOpen && <ForeignText isWhole>{JSON.stringify(payload, null, 2)}</ForeignText>}
      </VStack>
    </Card>
  );
}
