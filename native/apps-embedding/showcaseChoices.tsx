import {
  Button,
  Card,
  HStack,
  InlineAlertText,
  Input,
  PressableOpacity,
  Text,
  VStack,
} from '@velto-native/atoms';
import { useState } from 'react';
import { APPS_EMBEDDING_CATALOG, type AppsEmbeddingCatalogEntry } from './catalogue';
import { parseCustomUrl } from './target';
import type { EmbedMode } from './useAppsEmbeddingShowcase';

const TEST_ID = '@dev-utils/apps-embedding';

const modes: { mode: EmbedMode; text: string; testID: string }[] = [
  { mode: 'webView', text: 'WebView', testID: `${TEST_ID}/mode-webview` },
  { mode: 'webBrowser', text: 'WebBrowser', testID: `${TEST_ID}/mode-webbrowser` },
];

type EmbeddingModeSwitchProps = { embedMode: EmbedMode; onChange: (mode: EmbedMode) => void };

export const EmbeddingModeSwitch = ({ embedMode, onChange }: EmbeddingModeSwitchProps) => (
  <HStack spacing="sp8">
    {modes.map(({ mode, text, testID }) => (
      <Button
        key={mode}
        size="small"
        priority={mode === embedMode ? 'primary' : 'secondary'}
        onPress={() => onChange(mode)}
        testID={testID}
      >
        {text}
      </Button>
    ))}
  </HStack>
);

type AppsCatalogCardProps = {
  entry: AppsEmbeddingCatalogEntry;
  isSelected: boolean;
  onSelect: (id: string) => void;
};

const AppsCatalogCard = ({ entry, isSelected, onSelect }: AppsCatalogCardProps) => (
  <PressableOpacity
    role="radio"
    aria-checked={isSelected}
    onPress={() => onSelect(entry.id)}
    testID={`${TEST_ID}/entry/${entry.id}`}
  >
    <Card>
      <Text variant="body-md-strong" color={isSelected ? 'contentBrand' : 'contentPrimary'}>
        {entry.name}
      </Text>
      <Text variant="body-sm" color="contentSecondary">
        {entry.url}
      </Text>
    </Card>
  </PressableOpacity>
);

type AppsCatalogCardsProps = { selectedId?: string; onSelect: (id: string) => void };

export const AppsCatalogCards = ({ selectedId, onSelect }: AppsCatalogCardsProps) => (
  <VStack spacing="sp8">
    {APPS_EMBEDDING_CATALOG.map((entry) => (
      <AppsCatalogCard
        key={entry.id}
        entry={entry}
        isSelected={entry.id === selectedId}
        onSelect={onSelect}
      />
    ))}
  </VStack>
);

export function CustomUrlInput({ onSubmit }: { onSubmit: (url: string) => void }) {
  const [text, setText] = useState('');
  const [isRefused, setIsRefused] = useState(false);
  const submit = () => {
    const url = parseCustomUrl(text);
    setIsRefused(!url);
    if (url) onSubmit(url);
  };
  return (
    <VStack spacing="sp12">
      <Input
        label="Custom URL"
        value={text}
        onChangeText={(typed) => {
          setText(typed);
          setIsRefused(false);
        }}
        keyboardType="url"
        autoCapitalize="none"
        autoCorrect={false}
        hasError={isRefused}
        testID={`${TEST_ID}/custom-url-input`}
      />
      {isRefused && (
        <InlineAlertText variant="critical">
          Only https URLs can be opened, e.g. https://app.example.
        </InlineAlertText>
      )}
      <Button
        size="medium"
        isDisabled={!text.trim()}
        onPress={submit}
        testID={`${TEST_ID}/embed-custom-url`}
      >
        Embed URL
      </Button>
    </VStack>
  );
}
