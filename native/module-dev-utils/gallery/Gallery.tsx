/*
 * Shows one page of components at a time, under switches for page, colour scheme and text scale.
 * The three choices are local state, started from the address where there is one. Scheme and scale
 * flow down through providers, which also enclose the alert and toast renderers, so those follow
 * the choice as well. The switches sit in an inner provider that sets the scale back to 1, which
 * keeps them usable while the page below is enlarged.
 */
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
import { FeesPage } from './pages/FeesPage';
import { FieldsPage } from './pages/FieldsPage';
import { FormsPage } from './pages/FormsPage';
import { GraphPage } from './pages/GraphPage';
import { MarksPage } from './pages/MarksPage';
import { TextPage } from './pages/TextPage';
import { ValuesPage } from './pages/ValuesPage';
import { WordsPage } from './pages/WordsPage';

/**
 * The keys serve as tab labels, as values of the page parameter and, in this order, as the order
 * of the tabs. A new page needs an entry here; satisfies checks it while leaving the keys literal
 * for the Page type.
 */
const pages = {
  text: TextPage,
  buttons: ButtonsPage,
  cards: CardsPage,
  marks: MarksPage,
  fields: FieldsPage,
  forms: FormsPage,
  values: ValuesPage,
  fees: FeesPage,
  graph: GraphPage,
  words: WordsPage,
  alerts: AlertsPage,
} satisfies Record<string, () => ReactNode>;

type Page = keyof typeof pages;
/**
 * Strings, because they come from the address and serve as option values; Number turns them into
 * the scale for the provider.
 */
type Scale = '1' | '2';

/**
 * Created once for the module, so that renders and remounts share one renderer.
 */
const renderer = createRenderer();

// "/kit?page=cards&scheme=dark&scale=2" opens right there.
const asked = new URLSearchParams(globalThis.location?.search);
/**
 * Accepts a parameter only if it is among the allowed values, otherwise takes the first: scale=3
 * gives '1', and an unknown or missing page gives 'text'. The list must not be empty.
 */
const firstOf = <Value extends string>(name: string, values: readonly Value[]) =>
  values.find((value) => value === asked.get(name)) ?? (values[0] as Value);

/** Every component of the kit in every state, in both colour schemes and at twice the text size. */
export function Gallery() {
  // The initializers run on the first render only. Later choices stay in state and are not written
  // back to the address.
  const [page, setPage] = useState(() => firstOf('page', Object.keys(pages) as Page[]));
  const [scheme, setScheme] = useState(() => firstOf<ColorScheme>('scheme', ['standard', 'dark']));
  const [scale, setScale] = useState(() => firstOf<Scale>('scale', ['1', '2']));
  // Memoized by scheme, so changing page or scale keeps the same theme object.
  const theme = useMemo(() => prepareNativeTheme({ colorVariant: scheme }), [scheme]);
  // Capitalized because JSX would take a lower-case name for a built-in element.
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
