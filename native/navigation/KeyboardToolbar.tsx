import { AnimatedView } from '@velto-native/atoms';
import { useNativeStyles } from '@velto-native/theme';
import { atom, useAtomValue, useSetAtom } from 'jotai';
import { type ReactNode, useEffect } from 'react';
import { FadeIn, FadeOut } from 'react-native-reanimated';

type ToolbarProps = { children?: ReactNode; isVisible?: boolean; hasPadding?: boolean };

/** A row of helpers above the keyboard. */
export function KeyboardToolbar({ children, isVisible = true, hasPadding = true }: ToolbarProps) {
  const { colors, spacings, borders } = useNativeStyles().utils;
  if (!isVisible) return null;
  return (
    <AnimatedView
      entering={FadeIn}
      exiting={FadeOut}
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: spacings.sp8,
        padding: hasPadding ? spacings.sp8 : 0,
        backgroundColor: colors.surfaceFillRaised,
        borderTopWidth: borders.widths.small,
        borderTopColor: colors.borderNeutral,
      }}
    >
      {children}
    </AnimatedView>
  );
}

const toolbarsAtom = atom<Record<string, ReactNode>>({});

type PortalProps = ToolbarProps & { hostName: string };

/** Shows a toolbar at the host of that name, wherever the input stands that it belongs to. */
export function KeyboardToolbarPortal({ hostName, ...toolbar }: PortalProps) {
  const setToolbars = useSetAtom(toolbarsAtom);
  const { children, isVisible, hasPadding } = toolbar;
  useEffect(() => {
    const show = (element: ReactNode) =>
      setToolbars((toolbars) => ({ ...toolbars, [hostName]: element }));
    show(
      <KeyboardToolbar isVisible={isVisible} hasPadding={hasPadding}>
        {children}
      </KeyboardToolbar>,
    );
    return () => show(null);
  }, [setToolbars, hostName, children, isVisible, hasPadding]);
  return null;
}

export const KeyboardToolbarHost = ({ name }: { name: string }) => useAtomValue(toolbarsAtom)[name];
