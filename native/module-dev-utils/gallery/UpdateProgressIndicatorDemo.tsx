/*
 * Drives the firmware progress indicator by hand. One state object holds status and progress
 * together and is spread onto the indicator, while the buttons either shift the progress or
 * replace the whole object.
 */
import { Button, HStack, VStack } from '@velto-native/atoms';
import { UpdateProgressIndicator } from '@velto-native/firmware';
import { type ComponentProps, useState } from 'react';

/**
 * Derived from the indicator's own props, so a change there shows up here as a type error.
 */
type Shown = ComponentProps<typeof UpdateProgressIndicator>;

const steps = { 'Increase progress': 10, 'Decrease progress': -10 };
const states: Record<string, Shown> = {
  Start: { status: 'starting', progress: 0 },
  Progress: { status: 'inProgress', progress: 10 },
  Error: { status: 'error', progress: 10 },
  Success: { status: 'success', progress: 10 },
};

/** Every way from one state to another, without a device that takes minutes for one of them. */
export function UpdateProgressIndicatorDemo() {
  const [shown, setShown] = useState<Shown>({ status: 'starting', progress: 0 });
  // Keeps the status and moves only the number: Error at 10 becomes error at 20. No bounds are
  // applied, so a decrease from 0 gives -10.
  const change = (step: number) =>
    setShown(({ status, progress }) => ({ status, progress: progress + step }));
  // The labels double as React keys, so they must differ across both groups.
  const actions = [
    ...Object.entries(steps).map(([label, step]) => ({ label, act: () => change(step) })),
    ...Object.entries(states).map(([label, state]) => ({ label, act: () => setShown(state) })),
  ];
  return (
    <VStack spacing="sp16" alignItems="center">
      <UpdateProgressIndicator {...shown} />
      <HStack flexWrap="wrap" spacing="sp8" justifyContent="center">
        {actions.map(({ label, act }) => (
          <Button key={label} size="small" intent="neutral" priority="secondary" onPress={act}>
            {label}
          </Button>
        ))}
      </HStack>
    </VStack>
  );
}
