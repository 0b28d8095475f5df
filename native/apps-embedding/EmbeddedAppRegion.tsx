import { Button, HStack, Text, VStack } from '@velto-native/atoms';
import { useRef } from 'react';
import { ScrollView } from 'react-native';
import { EmbeddedAppWebBrowser, EmbeddedAppWebView } from './embeddedApps';
import { formatAppsEmbeddingEvent, type OnEmbeddingEvent } from './events';
import type { AppsEmbeddingTarget } from './target';
import type { AppsEmbeddingLogEntry, EmbedMode } from './useAppsEmbeddingShowcase';

const TEST_ID = '@dev-utils/apps-embedding';

type EmbeddingEventLogProps = { entries: readonly AppsEmbeddingLogEntry[]; onClear: () => void };

const LOG_HEIGHT = 120;

export function EmbeddingEventLog({ entries, onClear }: EmbeddingEventLogProps) {
  const list = useRef<ScrollView>(null);
  return (
    <VStack spacing="sp8">
      <HStack alignItems="center" justifyContent="space-between">
        <Text variant="body-md-strong">Event log</Text>
        <Button
          size="small"
          intent="neutral"
          priority="secondary"
          onPress={onClear}
          testID={`${TEST_ID}/clear-log`}
        >
          Clear
        </Button>
      </HStack>
      <ScrollView
        ref={list}
        nestedScrollEnabled
        style={{ maxHeight: LOG_HEIGHT }}
        onContentSizeChange={() => list.current?.scrollToEnd({ animated: false })}
        testID={`${TEST_ID}/log`}
      >
        {entries.length === 0 && (
          <Text variant="body-sm" color="contentSecondary">
            No events yet.
          </Text>
        )}
        {entries.map(({ id, time, event }) => (
          <Text key={id} variant="body-sm">
            {`[${time}] ${formatAppsEmbeddingEvent(event)}`}
          </Text>
        ))}
      </ScrollView>
    </VStack>
  );
}

type EmbeddedAppRegionProps = Omit<EmbeddingEventLogProps, 'onClear'> & {
  title: string;
  target: AppsEmbeddingTarget;
  embedMode: EmbedMode;
  onEvent: OnEmbeddingEvent;
  onClear: () => void;
  onClose: () => void;
};

export const EmbeddedAppRegion = ({
  title,
  target,
  embedMode,
  onEvent,
  onClose,
  ...log
}: EmbeddedAppRegionProps) => {
  const EmbeddedApp = embedMode === 'webView' ? EmbeddedAppWebView : EmbeddedAppWebBrowser;
  return (
    <VStack spacing="sp12">
      <HStack alignItems="center" justifyContent="space-between" spacing="sp12">
        <Text variant="body-md-strong" numberOfLines={1} style={{ flex: 1 }}>
          {title}
        </Text>
        <Button
          size="small"
          intent="neutral"
          priority="secondary"
          onPress={onClose}
          testID={`${TEST_ID}/close`}
        >
          Close
        </Button>
      </HStack>
      <EmbeddedApp target={target} onEvent={onEvent} />
      <EmbeddingEventLog {...log} />
    </VStack>
  );
};
