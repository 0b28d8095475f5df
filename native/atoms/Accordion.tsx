import { Icon, type IconName } from '@velto-native/icons';
import type { ReactNode } from 'react';
import { type LayoutChangeEvent, Platform, type PressableProps, View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedProps,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { AnimatedPressable } from './animated';
import { Box, HStack, VStack } from './Box';
import { Divider } from './Divider';
import { BulletList } from './lists';
import { Text } from './Text';

const isBrowser = Platform.OS === 'web';
const OPENING = { duration: 200 };

type Truth = boolean | Readonly<SharedValue<boolean>>;

const isTrue = (value: Truth): boolean => {
  'worklet';
  return typeof value === 'boolean' ? value : value.value;
};

export function AnimatedChevron({ isExpanded }: { isExpanded: Truth }) {
  const style = useAnimatedStyle(() => ({
    transform: [{ rotate: withTiming(isTrue(isExpanded) ? '-180deg' : '0deg', OPENING) }],
  }));
  return (
    <Animated.View style={style}>
      <Icon name="caretDown" size="mediumLarge" color="contentTertiary" />
    </Animated.View>
  );
}

type AccordionContentProps = { isOpened: Readonly<SharedValue<boolean>>; children?: ReactNode };

/** Its children are always there, so that their height is known before they show. */
export function AccordionContent({ isOpened, children }: AccordionContentProps) {
  const height = useSharedValue(0);
  const progress = useDerivedValue(() => withTiming(isOpened.value ? 1 : 0, OPENING));
  const style = useAnimatedStyle(() => ({
    height: height.value * progress.value,
    opacity: progress.value,
    // What is folded away is no stop for the keyboard or a screen reader.
    display: progress.value === 0 ? 'none' : 'flex',
  }));
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    if (nativeEvent.layout.height > 0) height.value = nativeEvent.layout.height;
  };
  return (
    <Animated.View style={[{ overflow: 'hidden' }, style]}>
      <View onLayout={measure} style={{ position: 'absolute', left: 0, right: 0, paddingTop: 12 }}>
        {children}
      </View>
    </Animated.View>
  );
}

type AccordionItemProps = {
  title: ReactNode;
  content: ReactNode;
  iconName?: IconName;
  /** Shared by all items of a list: one is open at a time. */
  currentIndexOpened: SharedValue<number | null>;
  index: number;
  isDividerDisplayed?: boolean;
};

export function AccordionItem({
  title,
  content,
  iconName,
  currentIndexOpened,
  index,
  isDividerDisplayed = true,
}: AccordionItemProps) {
  const isExpanded = useDerivedValue(() => currentIndexOpened.value === index);
  // Set past React, so that nothing is drawn anew: hence by the name that each platform knows.
  const animatedProps = useAnimatedProps<PressableProps>(() =>
    isBrowser
      ? { 'aria-expanded': isExpanded.value }
      : { accessibilityState: { expanded: isExpanded.value } },
  );
  const toggle = () => {
    currentIndexOpened.value = currentIndexOpened.value === index ? null : index;
  };
  return (
    <AnimatedPressable accessibilityRole="button" animatedProps={animatedProps} onPress={toggle}>
      <Box style={{ overflow: 'hidden' }}>
        <HStack spacing="sp16" alignItems="center">
          {iconName && <Icon name={iconName} size="mediumLarge" />}
          <Text variant="body-sm" style={{ flexGrow: 1, flexShrink: 1 }}>
            {title}
          </Text>
          <AnimatedChevron isExpanded={isExpanded} />
        </HStack>
        <AccordionContent isOpened={isExpanded}>{content}</AccordionContent>
        {isDividerDisplayed && <Divider marginHorizontal={-16} paddingTop="sp16" />}
      </Box>
    </AnimatedPressable>
  );
}

type AccordionListProps = { items: Pick<AccordionItemProps, 'title' | 'content' | 'iconName'>[] };

export function AccordionList({ items }: AccordionListProps) {
  const currentIndexOpened = useSharedValue<number | null>(null);
  return (
    <VStack spacing="sp16">
      {items.map((item, index) => (
        <AccordionItem
          // biome-ignore lint/suspicious/noArrayIndexKey: the place is what an item is known by
          key={index}
          {...item}
          index={index}
          currentIndexOpened={currentIndexOpened}
          isDividerDisplayed={index < items.length - 1}
        />
      ))}
    </VStack>
  );
}

export const AccordionItemList = ({ children }: { children?: ReactNode }) => (
  <BulletList textVariant="body-sm" textColor="contentSecondary">
    {children}
  </BulletList>
);

export const AccordionItemText = ({ children }: { children?: ReactNode }) => (
  <Text variant="body-sm" color="contentSecondary">
    {children}
  </Text>
);
