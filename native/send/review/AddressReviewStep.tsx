import { Card, HStack, IconSquare, Text } from '@velto-native/atoms';
import { Translation, type TranslationKey } from '@velto-native/intl';
import type { ReactNode } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';

type AddressReviewStepProps = {
  /** The last step has none: it is the goal. */
  stepNumber?: number;
  translationId: TranslationKey;
  rightIcon?: ReactNode;
  onLayout?: (event: LayoutChangeEvent) => void;
};

export const AddressReviewStep = ({
  stepNumber,
  translationId,
  rightIcon,
  onLayout,
}: AddressReviewStepProps) => (
  <View onLayout={onLayout} style={{ maxWidth: '100%' }}>
    <Card>
      <HStack alignItems="center" spacing="sp12">
        <IconSquare
          icon={stepNumber ?? 'flagCheckered'}
          intent={stepNumber === undefined ? 'brand' : 'neutral'}
        />
        <Text variant="body-sm-strong" style={{ flex: 1, flexShrink: 1 }}>
          <Translation id={translationId} />
        </Text>
        {rightIcon}
      </HStack>
    </Card>
  </View>
);
