import { createContext, type ReactNode, useContext, useMemo } from 'react';
import type { ImageStyle, TextStyle, ViewStyle } from 'react-native';
import { prepareNativeTheme, type ThemeUtils } from './theme';

/** Fits views, texts and pictures alike. */
export type NativeStyleObject = ViewStyle & TextStyle & ImageStyle;

type Extension = { condition: boolean; style: NativeStyleObject };
type StyleRuleResult = NativeStyleObject & { extend?: Extension | Extension[] };

export type PreparedStyle<Params extends object = object> = (
  utils: ThemeUtils,
  params: Params,
) => StyleRuleResult;

/** Declares a style once, at the top of a module: a rule over the theme and what it is applied with. */
export const prepareNativeStyle = <Params extends object = object>(
  rule: PreparedStyle<Params>,
): PreparedStyle<Params> => rule;

function evaluate<Params extends object>(
  rule: PreparedStyle<Params>,
  utils: ThemeUtils,
  params: Params,
): NativeStyleObject {
  const { extend = [], ...base } = rule(utils, params);
  const held = [extend].flat().filter(({ condition }) => condition);
  return Object.assign(base, ...held.map(({ style }) => style));
}

// Parameters are small records of names and numbers, so their text tells them apart.
const isPlain = (value: unknown) => typeof value !== 'object' && typeof value !== 'function';
function keyOf(params: object): string | undefined {
  const entries = Object.entries(params);
  return entries.every(([, value]) => value === null || isPlain(value))
    ? entries.map(([name, value]) => `${name}=${value}`).join()
    : undefined;
}

const MOST_STYLES_OF_A_RULE = 200;

export type Renderer = {
  render: <Params extends object>(
    rule: PreparedStyle<Params>,
    utils: ThemeUtils,
    params: Params,
  ) => NativeStyleObject;
};

/** Keeps what it evaluated: the same rule, theme and parameters give the identical object. */
export function createRenderer(): Renderer {
  const themes = new WeakMap<ThemeUtils, WeakMap<object, Map<string, NativeStyleObject>>>();
  return {
    render(rule, utils, params) {
      const key = keyOf(params);
      if (key === undefined) return evaluate(rule, utils, params);
      const rules = themes.get(utils) ?? new WeakMap<object, Map<string, NativeStyleObject>>();
      themes.set(utils, rules);
      const styles = rules.get(rule) ?? new Map<string, NativeStyleObject>();
      rules.set(rule, styles);
      const known = styles.get(key);
      if (known) return known;
      if (styles.size >= MOST_STYLES_OF_A_RULE) styles.clear();
      const style = evaluate(rule, utils, params);
      styles.set(key, style);
      return style;
    },
  };
}

type StylesContextValue = { theme: ThemeUtils; renderer: Renderer };

const StylesContext = createContext<StylesContextValue>({
  theme: prepareNativeTheme({ colorVariant: 'standard' }),
  renderer: createRenderer(),
});

type StylesProviderProps = StylesContextValue & { children?: ReactNode };

export function StylesProvider({ theme, renderer, children }: StylesProviderProps) {
  const value = useMemo(() => ({ theme, renderer }), [theme, renderer]);
  return <StylesContext.Provider value={value}>{children}</StylesContext.Provider>;
}

type ApplyStyle = <Params extends object>(
  rule: PreparedStyle<Params>,
  ...params: object extends Params ? [params?: Params] : [params: Params]
) => NativeStyleObject;

const NO_PARAMS = {};

export function useNativeStyles(): { applyStyle: ApplyStyle; utils: ThemeUtils } {
  const { theme, renderer } = useContext(StylesContext);
  return useMemo(
    () => ({
      applyStyle: (rule, ...[params]) =>
        renderer.render(rule as PreparedStyle, theme, params ?? NO_PARAMS),
      utils: theme,
    }),
    [theme, renderer],
  );
}

export const mergeNativeStyleObjects = (
  styles: (NativeStyleObject | false | null | undefined)[],
): NativeStyleObject => Object.assign({}, ...styles);
