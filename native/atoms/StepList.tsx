/*
 * Draws steps as a column of rows, each with a mark on the left and its texts on the right. The
 * state of a step chooses its mark, the colours of its texts and the line that leads down to the
 * next one.
 */
import { type ColorToken, useNativeStyles } from '@velto-native/theme';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { HStack, VStack } from './Box';
import { IconSquare } from './marks';
import { Text } from './Text';

export type Step = {
  title: ReactNode;
  /** How long it takes, or where to look. */
  note?: ReactNode;
  /**
   * An 'open' step has no entry in marks: it shows its number instead, counted from 1, so the step
   * at place 2 shows 3.
   */
  state: 'done' | 'active' | 'open' | 'failed';
  /** What the user can do about it. */
  children?: ReactNode;
};

const marks = {
  done: { icon: 'check', intent: 'brand' },
  active: { icon: 'clock', intent: 'warning' },
  failed: { icon: 'x', intent: 'critical' },
} as const;

/**
 * Typed as a full Record, so a new state does not compile until it has a colour here.
 */
const noteColors: Record<Step['state'], ColorToken> = {
  done: 'contentSecondary',
  active: 'contentWarning',
  open: 'contentSecondary',
  failed: 'contentCritical',
};

/**
 * Takes what height the mark leaves in its column, but at least 12 points. Its colour follows the
 * step above it, not the one it leads to.
 */
const Line = ({ isDone }: { isDone: boolean }) => {
  const { colors } = useNativeStyles().utils;
  return (
    <View
      style={{
        flex: 1,
        width: 2,
        minHeight: 12,
        marginVertical: 4,
        borderRadius: 1,
        backgroundColor: colors[isDone ? 'elementBorderBrandSofter' : 'borderNeutral'],
      }}
    />
  );
};

/** What is done, what goes on and what is to come: one line down, with a mark for each step. */
export const StepList = ({ steps, testID }: { steps: readonly Step[]; testID?: string }) => (
  <VStack testID={testID}>
    {steps.map(({ title, note, state, children }, place) => {
      // The last step gets neither a line nor space below it, so the list ends with its content.
      const isLast = place === steps.length - 1;
      return (
        // biome-ignore lint/suspicious/noArrayIndexKey: steps keep their places
        <HStack key={place} spacing="sp12">
          <VStack alignItems="center">
            {state === 'open' ? <IconSquare icon={place + 1} /> : <IconSquare {...marks[state]} />}
            {!isLast && <Line isDone={state === 'done'} />}
          </VStack>
          <VStack flex={1} spacing="sp2" paddingTop="sp4" paddingBottom={isLast ? 0 : 'sp16'}>
            <Text
              variant="body-md-strong"
              color={state === 'open' ? 'contentSecondary' : 'contentPrimary'}
            >
              {title}
            </Text>
            {note !== undefined && (
              <Text variant="body-sm" color={noteColors[state]}>
                {note}
              </Text>
            )}
            {children}
          </VStack>
        </HStack>
      );
    })}
  </VStack>
);
