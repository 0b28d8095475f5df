import { AlertRenderer, ToastRenderer } from '@velto-native/alerts';
import { BottomSheetProvider, SegmentedControl, SubTabs, VStack } from '@velto-native/atoms';
import {
  type ColorScheme,
  createRenderer,
  prepareNativeTheme,
  StylesProvider,
  TextScaleProvider,
} from '@velto-native/theme';
import { type ReactNode, useMemo, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { AlertsPage } from './pages/AlertsPage';
import { ButtonsPage } from './pages/ButtonsPage';
import { CardsPage } from './pages/CardsPage';
import { FieldsPage } from './pages/FieldsPage';
import { MarksPage } from './pages/MarksPage';
import { TextPage } from './pages/TextPage';
import { ValuesPage } from './pages/ValuesPage';

const pages = {
  text: TextPage,
  buttons: ButtonsPage,
  cards: CardsPage,
  marks: MarksPage,
  fields: FieldsPage,
  values: ValuesPage,
  alerts: AlertsPage,
} satisfies Record<string, () => ReactNode>;

type Page = keyof typeof pages;
type Scale = '1' | '2';

const renderer = createRenderer();

export type GalleryProps = { page?: Page; scheme?: ColorScheme; scale?: Scale };

/** Every component of the kit in every state, in both colour schemes and at twice the text size. */
export function Gallery({
  page: firstPage = 'text',
  scheme: firstScheme = 'standard',
  scale: firstScale = '1',
}: GalleryProps) {
  const [page, setPage] = useState<Page>(firstPage);
  const [scheme, setScheme] = useState<ColorScheme>(firstScheme);
  const [scale, setScale] = useState<Scale>(firstScale);
  const theme = useMemo(() => prepareNativeTheme({ colorVariant: scheme }), [scheme]);
  const Page = pages[page];
  return (
    <TextScaleProvider value={Number(scale)}>
      <StylesProvider theme={theme} renderer={renderer}>
        <BottomSheetProvider>
          <View style={{ flex: 1, backgroundColor: theme.colors.surfaceFillPage }}>
            <TextScaleProvider value={1}>
              <VStack spacing="sp8" paddingVertical="sp8">
                <SubTabs
                  paddingHorizontal="sp16"
                  value={page}
                  onChange={setPage}
                  items={(Object.keys(pages) as Page[]).map((value) => ({ value, label: value }))}
                />
                <VStack paddingHorizontal="sp16" spacing="sp8">
                  <SegmentedControl
                    isCompact
                    selectedValue={scheme}
                    onValueChange={setScheme}
                    options={[
                      { value: 'standard', label: 'Light' },
                      { value: 'dark', label: 'Dark' },
                    ]}
                  />
                  <SegmentedControl
                    isCompact
                    selectedValue={scale}
                    onValueChange={setScale}
                    options={[
                      { value: '1', label: 'Text as it is' },
                      { value: '2', label: 'Twice as large' },
                    ]}
                  />
                </VStack>
              </VStack>
            </TextScaleProvider>
            <ScrollView contentContainerStyle={{ padding: 16, paddingBottom: 64 }}>
              <Page />
            </ScrollView>
          </View>
          <AlertRenderer />
          <ToastRenderer />
        </BottomSheetProvider>
      </StylesProvider>
    </TextScaleProvider>
  );
}
