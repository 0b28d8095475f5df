import { VStack } from '@velto-native/atoms';
import { Screen, ScreenHeader } from '@velto-native/navigation';
import { EmbeddedAppRegion } from './EmbeddedAppRegion';
import { AppsCatalogCards, CustomUrlInput, EmbeddingModeSwitch } from './showcaseChoices';
import { useAppsEmbeddingShowcase } from './useAppsEmbeddingShowcase';

/** Where apps of others are tried out inside of this one. */
export function AppsEmbeddingScreen() {
  const showcase = useAppsEmbeddingShowcase();
  const { embedMode, target, selectedEntry, logEntries } = showcase;
  const address = target?.kind === 'custom-url' ? target.url : undefined;
  return (
    <Screen header={<ScreenHeader closeActionType="back" title="Apps embedding" />}>
      <VStack spacing="sp16">
        <EmbeddingModeSwitch embedMode={embedMode} onChange={showcase.setEmbedMode} />
        <AppsCatalogCards selectedId={selectedEntry?.id} onSelect={showcase.openCatalogEntry} />
        <CustomUrlInput onSubmit={showcase.openCustomUrl} />
        {target && (
          <EmbeddedAppRegion
            title={selectedEntry?.name ?? address ?? ''}
            target={target}
            embedMode={embedMode}
            onEvent={showcase.addEvent}
            entries={logEntries}
            onClear={showcase.clearEvents}
            onClose={showcase.close}
          />
        )}
      </VStack>
    </Screen>
  );
}
