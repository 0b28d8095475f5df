/*
 * Shows the commit hash of the build as a small line of text and turns repeated taps on it into a
 * switch for the developer tools. The tap count lives in the module, while the switch itself is an
 * atom that other screens can read.
 */
import { getCommitHash } from '@korvel/env-utils';
import { useToast } from '@velto-native/alerts';
import { Text } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { isDevUtilsEnabledAtom } from '@velto-native/storage';
import { useAtom } from 'jotai';
import { type ReactNode, useState } from 'react';
import { Pressable } from 'react-native';

const TAPS = 7;

// Of the whole process: it goes on where the last visit left it.
let taps = 0;

/** Every seventh tap turns the developer tools on or off. */
function ProductionDebug({ children }: { children: ReactNode }) {
  const [isEnabled, setIsEnabled] = useAtom(isDevUtilsEnabledAtom);
  const { showToast } = useToast();
  const tap = () => {
    taps++;
    // Taps one to six end here; the seventh sets the count back to 0 and goes on.
    if (taps < TAPS) return;
    taps = 0;
    showToast({
      intent: 'neutral',
      icon: 'check',
      message: `Dev utils ${isEnabled ? 'disabled' : 'enabled'}.`,
    });
    // The toast above reads the same isEnabled from before the change, so true gives "disabled"
    // and then stores false.
    setIsEnabled(!isEnabled);
  };
  return (
    <Pressable onPress={tap} testID="@settings/commit-hash">
      {children}
    </Pressable>
  );
}

export function AppCommitHash() {
  // Passed uncalled, so React asks for the hash on mount and keeps the answer.
  const [lastCommitHash] = useState(getCommitHash);
  return lastCommitHash ? (
    <ProductionDebug>
      <Text variant="body-sm" color="contentDisabled" textAlign="center">
        <Translation id="moduleSettings.aboutUs.lastCommitHash" values={{ lastCommitHash }} />
      </Text>
    </ProductionDebug>
  ) : null;
}
