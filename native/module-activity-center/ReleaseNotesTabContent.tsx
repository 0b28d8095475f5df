import { getVeltoVersion } from '@korvel/env-utils';
import { Card } from '@velto-native/atoms';
import { useTranslate } from '@velto-native/intl';
import { MarkdownText } from '@velto-native/markdown';
import { ScrollView } from 'react-native';

/** What this version brings: it comes with the app, so it is there without network, too. */
export function ReleaseNotesTabContent() {
  const { translate } = useTranslate();
  return (
    <ScrollView contentContainerStyle={{ padding: 16 }}>
      <Card>
        <MarkdownText
          markdown={translate('moduleActivityCenter.releaseNotes.text', {
            version: getVeltoVersion(),
          })}
        />
      </Card>
    </ScrollView>
  );
}
