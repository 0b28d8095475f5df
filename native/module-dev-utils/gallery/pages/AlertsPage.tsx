/*
 * Raises sample toasts and alerts through the hooks of the alerts library, one button for each
 * sample. Nothing is drawn here but the buttons: a press hands an object to showToast or
 * showAlert, and the page keeps no state of its own.
 */
import { type Alert, useAlert, useToast } from '@velto-native/alerts';
import { BUTTON_INTENTS, Button } from '@velto-native/atoms';
import { Section } from '../Section';

/**
 * The keys become the button labels. An entry added here gets its own button, but "notice" is also
 * looked up by name further down.
 */
const alerts: Record<string, Alert> = {
  question: {
    title: 'Remove this wallet from the app?',
    description: 'Your coins stay where they are. Connect the device to see them again.',
    pictogramVariant: 'warning',
    primaryButtonTitle: 'Remove',
    primaryButtonColorProps: { intent: 'critical' },
    secondaryButtonTitle: 'Keep it',
    testID: 'alert',
  },
  notice: {
    title: 'The device is in use by another app',
    description: 'Close that app, then try again.',
    pictogramVariant: 'critical',
    icon: 'plugs',
    primaryButtonTitle: 'Got it',
    isClosableByOutsidePress: true,
    testID: 'alert',
  },
};

export const AlertsPage = () => {
  const { showAlert } = useAlert();
  const { showToast } = useToast();
  return (
    <>
      <Section title="Toasts">
        {BUTTON_INTENTS.map((intent) => (
          <Button
            key={intent}
            priority="secondary"
            intent={intent}
            onPress={() => showToast({ intent, icon: 'check', message: `A toast, ${intent}` })}
          >
            {`Toast, ${intent}`}
          </Button>
        ))}
      </Section>
      <Section title="Alerts">
        {Object.entries(alerts).map(([name, alert]) => (
          <Button key={name} priority="secondary" onPress={() => showAlert(alert)}>
            {`Alert, ${name}`}
          </Button>
        ))}
        <Button
          priority="secondary"
          onPress={() => {
            // Both calls run within one press, so the second alert arrives before the first could
            // be drawn.
            showAlert({ title: 'The first one', primaryButtonTitle: 'Never seen' });
            // The fallback satisfies an index type that may be undefined; the key exists above.
            showAlert(alerts.notice ?? {});
          }}
        >
          Two alerts at once
        </Button>
        <Button
          priority="secondary"
          onPress={() =>
            showAlert({
              title: 'There is more',
              primaryButtonTitle: 'Read on',
              // Runs from a button of the alert on show, so the next alert is requested while that
              // one is still being answered.
              onPressPrimaryButton: () => showAlert(alerts.notice ?? {}),
            })
          }
        >
          One alert after another
        </Button>
      </Section>
    </>
  );
};
