import type { Alert } from '@velto-native/alerts';
import { Translation } from '@velto-native/intl';
import { hasUnexpectedAnswer, type SignFailure } from './signFailures';

const texts = 'moduleSend.review.notSignedAlert';

/** Stays until it is read: what the device did wrong may be the only sign that it can't be trusted. */
export function createNotSignedAlert(failure: SignFailure, onGetHelp: () => void): Alert {
  const title = <Translation id={`${texts}.title`} />;
  if (hasUnexpectedAnswer(failure))
    return {
      pictogramVariant: 'critical',
      title,
      description: <Translation id={`${texts}.unexpected`} />,
      primaryButtonTitle: <Translation id="moduleDevice.genericErrorModal.buttons.help" />,
      primaryButtonColorProps: { intent: 'critical', priority: 'primary' },
      onPressPrimaryButton: onGetHelp,
      secondaryButtonTitle: <Translation id="generic.buttons.close" />,
      secondaryButtonColorProps: { intent: 'critical', priority: 'secondary' },
    };
  // A cause without words for the user adds nothing to what happened.
  const { message: reason = '' } = failure;
  return {
    pictogramVariant: 'warning',
    title,
    description: (
      <Translation
        id={`${texts}.description`}
        values={{ reason: reason.includes(' ') ? reason : '' }}
      />
    ),
    primaryButtonTitle: <Translation id="generic.buttons.gotIt" />,
  };
}
