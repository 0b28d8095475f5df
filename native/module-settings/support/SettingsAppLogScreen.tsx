/*
 * Shows the application log and lets the user share it as a file or copy it. The entries become
 * lines of text, pass through hideIdentifiers, and only then reach the card, the file and the
 * clipboard. An empty log takes away the footer with both buttons and puts a notice in place of
 * the card.
 */
import { getCommitHash, getVeltoVersion } from '@korvel/env-utils';
import { hideIdentifiers } from '@korvel/utils';
import { type LogEntry, useCommonApplicationLogs } from '@velto-common/logs';
import { useServices } from '@velto-common/redux-utils';
import { useToast } from '@velto-native/alerts';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { Card, PictogramTitleHeader, Text } from '@velto-native/atoms';
import { useCopyToClipboard } from '@velto-native/forms';
import { Translation, useTranslate } from '@velto-native/intl';
import { ChoiceFooter } from '@velto-native/navigation';
import { SettingsPage } from '../SettingsPage';
import { shareFile } from './shareFile';

/**
 * An entry without a payload ends after its type. A null payload is still written, as "null",
 * because only undefined is left out.
 */
const writeEntry = ({ datetime, type, payload }: LogEntry) =>
  `${datetime} ${type}${payload === undefined ? '' : ` ${JSON.stringify(payload)}`}`;

/** What is shown is what is shared, to the letter. */
const writeLog = (entries: readonly LogEntry[]) =>
  hideIdentifiers(entries.map(writeEntry).join('\n'));

export function SettingsAppLogScreen() {
  const { translate } = useTranslate();
  const { showToast } = useToast();
  const { analytics } = useServices(injectNativeAnalytics);
  const copyToClipboard = useCopyToClipboard();
  const log = writeLog(useCommonApplicationLogs());
  // The version and the hash are put in front after the identifiers were hidden. They go out with
  // the log but are not on the card.
  const text = `Velto ${getVeltoVersion()} ${getCommitHash()}\n${log}\n`;
  const share = async () => {
    try {
      await shareFile('velto-log.txt', text);
      // Reached only once shareFile has resolved, so a share that throws shows the toast and is
      // not reported.
      analytics.report({
        type: events.settingsAppLogExportedEvent.name,
        payload: { isRedacted: true },
      });
    } catch {
      showToast({
        intent: 'critical',
        icon: 'warning',
        message: translate('moduleSettings.appLog.failed'),
      });
    }
  };
  return (
    <SettingsPage
      title={<Translation id="moduleSettings.appLog.title" />}
      subtitle={<Translation id="moduleSettings.appLog.subtitle" />}
      footer={
        log && (
          <ChoiceFooter
            primary={{
              onPress: share,
              testID: '@settings/app-log/share',
              children: <Translation id="moduleSettings.appLog.share" />,
            }}
            secondary={{
              // Wrapped so that the text is copied and not the press event.
              onPress: () => copyToClipboard(text),
              children: <Translation id="generic.buttons.copy" />,
            }}
          />
        )
      }
    >
      {log ? (
        <Card>
          <Text variant="body-xs" selectable testID="@settings/app-log/text">
            {log}
          </Text>
        </Card>
      ) : (
        <PictogramTitleHeader
          variant="info"
          title={<Translation id="moduleSettings.appLog.empty" />}
        />
      )}
    </SettingsPage>
  );
}
