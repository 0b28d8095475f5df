import { Icon } from '@velto-native/icons';
import { useIsTextLarge } from '@velto-native/theme';
import { Children, type ReactNode } from 'react';
import { HStack, VStack } from './Box';
import { Card } from './Card';
import { ListRow } from './ListRow';
import { PressableOpacity } from './PressableOpacity';
import { CardDivider } from './sections';
import { Text } from './Text';

type RowsCardProps = { children?: ReactNode; testID?: string };

/** Rows in one card, with a hairline between them. Each row brings its own padding. */
export const RowsCard = ({ children, testID }: RowsCardProps) => (
  <Card noPadding testID={testID}>
    {Children.toArray(children).flatMap((row, place) =>
      place === 0
        ? [row]
        : // biome-ignore lint/suspicious/noArrayIndexKey: a line has no state, its place is all it is
          [<CardDivider key={`line-${place}`} horizontalPadding={0} />, row],
    )}
  </Card>
);

type SectionHeaderProps = {
  title: ReactNode;
  /** What leads further, at the end of the line. */
  link?: ReactNode;
  onPressLink?: () => void;
  testID?: string;
};

/** The small heading over a card. */
export const SectionHeader = ({ title, link, onPressLink, testID }: SectionHeaderProps) => (
  <HStack
    alignItems="center"
    justifyContent="space-between"
    flexWrap="wrap"
    paddingHorizontal="sp16"
    style={{ columnGap: 12, rowGap: 4 }}
    testID={testID}
  >
    <Text role="heading" variant="body-sm" color="contentSecondary" style={{ flexShrink: 1 }}>
      {title}
    </Text>
    {link !== undefined && (
      <PressableOpacity accessibilityRole="button" hitSlop={12} onPress={onPressLink}>
        <HStack alignItems="center" spacing="sp4">
          <Text variant="body-sm-strong" color="contentBrand">
            {link}
          </Text>
          <Icon name="caretRight" size="medium" color="contentBrand" />
        </HStack>
      </PressableOpacity>
    )}
  </HStack>
);

type DetailRowProps = { label: ReactNode; children?: ReactNode; testID?: string };

/** A fact and its name; a long one takes a line of its own. Bare text is written as text. */
export const DetailRow = ({ label, children, testID }: DetailRowProps) => (
  <HStack
    justifyContent="space-between"
    alignItems="center"
    flexWrap="wrap"
    padding="sp16"
    style={{ columnGap: 16, rowGap: 4 }}
    testID={testID}
  >
    <Text variant="body-sm" color="contentSecondary">
      {label}
    </Text>
    <VStack alignItems="flex-end" flexShrink={1} style={{ marginLeft: 'auto' }}>
      {typeof children === 'string' || typeof children === 'number' ? (
        <Text variant="body-sm">{children}</Text>
      ) : (
        children
      )}
    </VStack>
  </HStack>
);

type LinkRowProps = {
  icon?: ReactNode;
  title: ReactNode;
  note?: ReactNode;
  /** Figures at the end of the row. */
  value?: ReactNode;
  onPress: () => void;
  accessibilityLabel?: string;
  testID?: string;
};

/** A row of a card that leads on. */
export const LinkRow = ({ icon, title, note, value, ...props }: LinkRowProps) => {
  const isTextLarge = useIsTextLarge();
  return (
    <PressableOpacity accessibilityRole="button" {...props}>
      <HStack
        alignItems="center"
        spacing="sp12"
        paddingHorizontal="sp16"
        paddingVertical="sp12"
        style={{ minHeight: 64 }}
      >
        <HStack flex={1}>
          <ListRow flex={1} icon={!isTextLarge && icon} trailing={value}>
            <Text variant="body-md-strong">{title}</Text>
            {note !== undefined && (
              <Text variant="body-sm" color="contentSecondary">
                {note}
              </Text>
            )}
          </ListRow>
        </HStack>
        <Icon name="caretRight" size="medium" color="contentSecondary" />
      </HStack>
    </PressableOpacity>
  );
};
