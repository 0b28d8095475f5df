import type { IconName } from '@velto-native/icons';
import { type ColorToken, type SpacingToken, useNativeStyles } from '@velto-native/theme';
import { Children, type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Box, HStack, VStack } from './Box';
import { Card } from './Card';
import { Divider } from './Divider';
import { Text } from './Text';
import { TextButton } from './TextButton';

type TitledSectionProps = { title: ReactNode; children?: ReactNode };

/** Without anything to show there is no title either. */
export const TitledSection = ({ title, children }: TitledSectionProps) =>
  Children.toArray(children).length > 0 && (
    <VStack spacing="sp16">
      <Text role="heading" variant="headline-sm" color="contentNeutral">
        {title}
      </Text>
      <VStack spacing="sp12">{children}</VStack>
    </VStack>
  );

type HeaderedProps = { header: ReactNode; children?: ReactNode };

export const Headered = ({ header, children }: HeaderedProps) => (
  <VStack spacing="sp16">
    <Box paddingHorizontal="sp16">
      {typeof header === 'string' ? <Text>{header}</Text> : header}
    </Box>
    {children}
  </VStack>
);

type HeaderedCardProps = {
  title: ReactNode;
  buttonTitle?: ReactNode;
  onButtonPress?: () => void;
  buttonIcon?: IconName;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

export const HeaderedCard = ({
  title,
  buttonTitle,
  onButtonPress,
  buttonIcon,
  style,
  children,
}: HeaderedCardProps) => (
  <Headered
    header={
      <HStack justifyContent="space-between" alignItems="center" spacing="sp8">
        <Text variant="body-sm" color="contentSecondary" style={{ flexShrink: 1 }}>
          {title}
        </Text>
        {buttonTitle !== undefined && (
          <TextButton size="small" iconRight={buttonIcon} onPress={() => onButtonPress?.()}>
            {buttonTitle}
          </TextButton>
        )}
      </HStack>
    }
  >
    <Card style={style}>{children}</Card>
  </Headered>
);

type CardDividerProps = { color?: ColorToken; horizontalPadding?: SpacingToken | 0 };

/** A line from edge to edge of a card that is padded by the given token. */
export function CardDivider({ color, horizontalPadding = 'sp16' }: CardDividerProps) {
  const { colors, spacings } = useNativeStyles().utils;
  return (
    <Divider
      marginHorizontal={horizontalPadding === 0 ? 0 : -spacings[horizontalPadding]}
      style={color && { borderBottomColor: colors[color] }}
    />
  );
}
