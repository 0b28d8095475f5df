/*
 * Lays out the button components in their priorities, intents, sizes and states, and answers
 * presses with one shared toast. The rows come from the lists that the atoms package exports, so a
 * value added to such a list appears here without an edit. The sections are independent of each
 * other, and the page holds no state: what a press changes is only the toast.
 */
import { useToast } from '@velto-native/alerts';
import {
  Box,
  BUTTON_INTENTS,
  BUTTON_PRIORITIES,
  BUTTON_SIZES,
  Button,
  HoldToConfirmButton,
  HStack,
  IconButton,
  NumPadButton,
  TEXT_BUTTON_SIZES,
  TextButton,
  VStack,
} from '@velto-native/atoms';
import { useNativeStyles } from '@velto-native/theme';
import { Section } from '../Section';

/**
 * The first sections are a grid: one section for each priority, in it one button for each intent,
 * then a disabled and a loading one with the default intent. The two rows of IconButtons share a
 * parent and both use the size as key. That works because React compares keys within one array,
 * and each map call makes its own.
 */
export const ButtonsPage = () => {
  const { showToast } = useToast();
  // Both values come from the theme in use, so the box behind the isInverse buttons changes with
  // the colour scheme. With a fixed colour there, those buttons could end up on a background they
  // are not drawn for.
  const { colors, borders } = useNativeStyles().utils;
  // Takes no arguments, so whatever a component passes to its handler is dropped and each press
  // gives the same message. The disabled and loading buttons get it too: a toast after pressing
  // one of them means that the press came through. For HoldToConfirmButton it is the onSuccess
  // handler.
  const press = () => showToast({ intent: 'neutral', icon: 'check', message: 'Pressed' });
  return (
    <>
      {BUTTON_PRIORITIES.map((priority) => (
        <Section key={priority} title={`Button, ${priority}`}>
          {BUTTON_INTENTS.map((intent) => (
            <Button key={intent} intent={intent} priority={priority} onPress={press}>
              {intent}
            </Button>
          ))}
          <Button priority={priority} isDisabled onPress={press}>
            disabled
          </Button>
          <Button priority={priority} isLoading onPress={press}>
            loading
          </Button>
        </Section>
      ))}
      <Section title="On the other scheme's brightness">
        <Box
          padding="sp16"
          style={{ backgroundColor: colors.elementFillContrast, borderRadius: borders.radii.r16 }}
        >
          <VStack spacing="sp12">
            {BUTTON_PRIORITIES.map((priority) => (
              <Button key={priority} isInverse priority={priority} onPress={press}>
                {priority}
              </Button>
            ))}
          </VStack>
        </Box>
      </Section>
      <Section title="Sizes and icons">
        <HStack spacing="sp8" alignItems="center" flexWrap="wrap">
          {BUTTON_SIZES.map((size) => (
            <Button key={size} size={size} iconLeft="arrowLineUp" onPress={press}>
              {size}
            </Button>
          ))}
          <Button size="medium" iconRight="arrowRight" priority="secondary" onPress={press}>
            next
          </Button>
        </HStack>
        <HStack spacing="sp8" alignItems="center" flexWrap="wrap">
          {BUTTON_SIZES.map((size) => (
            <IconButton
              key={size}
              size={size}
              iconName="arrowLineDown"
              accessibilityLabel={`Receive, ${size}`}
              onPress={press}
            />
          ))}
          {BUTTON_SIZES.map((size) => (
            <IconButton
              key={size}
              size={size}
              intent="neutral"
              priority="secondary"
              iconName="copy"
              accessibilityLabel={`Copy, ${size}`}
              onPress={press}
            />
          ))}
        </HStack>
      </Section>
      <Section title="TextButton">
        {TEXT_BUTTON_SIZES.map((size) => (
          <HStack key={size} spacing="sp16" alignItems="center" flexWrap="wrap">
            <TextButton size={size} onPress={press}>
              Send all
            </TextButton>
            <TextButton
              size={size}
              intent="info"
              isUnderlined
              iconRight="arrowSquareOut"
              onPress={press}
            >
              Learn more
            </TextButton>
            <TextButton size={size} intent="neutral" isDotted onPress={press}>
              Why?
            </TextButton>
            <TextButton size={size} intent="critical" priority="secondary" onPress={press}>
              Remove
            </TextButton>
          </HStack>
        ))}
      </Section>
      <Section title="HoldToConfirmButton, NumPadButton">
        <HoldToConfirmButton buttonLabelId="generic.buttons.confirm" onSuccess={press} />
        <HStack spacing="sp12">
          {[7, 8, 9].map((value) => (
            <NumPadButton
              key={value}
              value={value}
              accessibilityLabel="A key of the dotted keypad"
              onPress={press}
            />
          ))}
        </HStack>
      </Section>
    </>
  );
};
