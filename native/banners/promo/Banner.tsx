/*
 * Lays out one promo card: title and button on the left, a picture on the right and a close button
 * over the top right corner. It keeps no state and decides nothing about presses, which go
 * straight to the callbacks of its caller.
 */
import { Box, Button, Card, HStack, IconButton, Image, Text, VStack } from '@velto-native/atoms';
import type { IconName } from '@velto-native/icons';
import { useTranslate } from '@velto-native/intl';
import { useIsTextLarge } from '@velto-native/theme';
import type { ReactNode } from 'react';

const PICTURE_WIDTH = 112;

/**
 * The image is a number because that is what React Native gives for a picture bundled with the
 * app.
 */
export type BannerProps = {
  title: ReactNode;
  ctaText: ReactNode;
  imageSource: number;
  ctaIcon?: IconName;
  onPress: () => void;
  onClose: () => void;
  testID?: string;
};

/** A picture, a line about it and where it leads. Large text takes the picture's place. */
export function Banner({
  title,
  ctaText,
  imageSource,
  ctaIcon,
  onPress,
  onClose,
  testID,
}: BannerProps) {
  const { translate } = useTranslate();
  // Without the picture, the title reaches the right edge and would run under the close button,
  // which lies outside the layout flow. The extra 32 of padding keeps that corner free.
  const isTextLarge = useIsTextLarge();
  return (
    <Card noPadding style={{ overflow: 'hidden' }} testID={testID}>
      <HStack>
        <VStack flex={1} padding="sp16" spacing="sp12" alignItems="flex-start">
          <Text variant="body-md-strong" style={isTextLarge && { paddingRight: 32 }}>
            {title}
          </Text>
          <Button
            size="small"
            intent="neutral"
            priority="secondary"
            iconRight={ctaIcon}
            onPress={onPress}
          >
            {ctaText}
          </Button>
        </VStack>
        {!isTextLarge && (
          <Image
            source={imageSource}
            contentFit="cover"
            accessible={false}
            alt=""
            width={PICTURE_WIDTH}
          />
        )}
      </HStack>
      <Box style={{ position: 'absolute', top: 8, right: 8 }}>
        <IconButton
          size="small"
          iconName="x"
          intent="neutral"
          priority="secondary"
          accessibilityLabel={translate('generic.buttons.close')}
          onPress={onClose}
        />
      </Box>
    </Card>
  );
}
