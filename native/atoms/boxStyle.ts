/*
 * Lets components take spacing and layout as props. The two lists of names feed both the type and
 * the sets by which useLayoutProps sorts, so a name added to a list is known to both.
 */
import {
  type NativeStyleObject,
  type SpacingToken,
  type ThemeUtils,
  useNativeStyles,
} from '@velto-native/theme';
import type { ViewStyle } from 'react-native';

/** A step of the scale, or a number of points. */
export type Spacing = SpacingToken | number;

const spacingProps = [
  'padding',
  'paddingHorizontal',
  'paddingVertical',
  'paddingTop',
  'paddingBottom',
  'paddingLeft',
  'paddingRight',
  'margin',
  'marginHorizontal',
  'marginVertical',
  'marginTop',
  'marginBottom',
  'marginLeft',
  'marginRight',
] as const;

const layoutProps = [
  'flex',
  'flexDirection',
  'flexGrow',
  'flexShrink',
  'flexWrap',
  'alignItems',
  'alignSelf',
  'alignContent',
  'justifyContent',
] as const;

export type LayoutProps = Partial<Record<(typeof spacingProps)[number], Spacing>> &
  Pick<ViewStyle, (typeof layoutProps)[number]>;

const spacingNames = new Set<string>(spacingProps);
const layoutNames = new Set<string>(layoutProps);

/**
 * A number passes as it is, 0 included; a token is looked up in the theme.
 */
export const toPoints = ({ spacings }: ThemeUtils, spacing: Spacing): number =>
  typeof spacing === 'number' ? spacing : spacings[spacing];

/** Parts the props that lay a box out from those that the view itself takes. */
export function useLayoutProps<Props extends LayoutProps>(props: Props) {
  const { utils } = useNativeStyles();
  // With { padding: 8, flex: 1, testID: 'a' }, padding and flex go to layout and testID to rest.
  const layout: Record<string, unknown> = {};
  const rest: Record<string, unknown> = {};
  for (const [name, value] of Object.entries(props)) {
    if (spacingNames.has(name)) {
      // An undefined spacing is left out, as toPoints can only take a number or a token.
      if (value !== undefined) layout[name] = toPoints(utils, value as Spacing);
    } else if (layoutNames.has(name)) layout[name] = value;
    else rest[name] = value;
  }
  return { layoutStyle: layout as NativeStyleObject, rest: rest as Omit<Props, keyof LayoutProps> };
}
