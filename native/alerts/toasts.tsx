import { Text, type UiIntent, VStack } from '@velto-native/atoms';
import { Icon, type IconName } from '@velto-native/icons';
import {
  type ColorToken,
  prepareNativeStyle,
  useNativeStyles,
  zIndices,
} from '@velto-native/theme';
import { atom, useAtomValue, useSetAtom } from 'jotai';
import { type ReactNode, useEffect, useMemo } from 'react';
import Animated, { FadeInUp, FadeOutUp, LinearTransition } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

export type ToastOptions = { intent: UiIntent; message: ReactNode; icon?: IconName };
type ToastRecord = ToastOptions & { id: number };

export const toastsAtom = atom<ToastRecord[]>([]);

const MOST_AT_ONCE = 3;
const SHORTEST_MS = 3000;
const MS_PER_CHARACTER = 60;

let lastId = 0;

const addToastAtom = atom(null, (_, set, options: ToastOptions) => {
  const toast = { ...options, id: ++lastId };
  set(toastsAtom, (toasts) => [...toasts, toast].slice(-MOST_AT_ONCE));
});

const removeToastAtom = atom(null, (_, set, id: number) =>
  set(toastsAtom, (toasts) => toasts.filter((toast) => toast.id !== id)),
);

export function useToast() {
  const showToast = useSetAtom(addToastAtom);
  return useMemo(() => ({ showToast }), [showToast]);
}

const accents: Record<UiIntent, ColorToken> = {
  brand: 'elementFillBrandSoft',
  neutral: 'contentPrimaryInverse',
  info: 'elementFillInfoSofter',
  warning: 'elementFillWarningSofter',
  critical: 'elementFillCriticalSoft',
  accentViolet: 'elementFillAccentVioletSoft',
};

const toastStyle = prepareNativeStyle(({ colors, spacings, borders }) => ({
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacings.sp8,
  maxWidth: 440,
  paddingVertical: spacings.sp12,
  paddingHorizontal: spacings.sp16,
  borderRadius: borders.radii.r20,
  backgroundColor: colors.elementFillContrast,
}));

/** Long enough to be read, and then gone by itself. */
const readingTime = (message: ReactNode) =>
  Math.max(SHORTEST_MS, typeof message === 'string' ? message.length * MS_PER_CHARACTER : 0);

export function Toast({ toast: { id, intent, message, icon } }: { toast: ToastRecord }) {
  const { applyStyle } = useNativeStyles();
  const remove = useSetAtom(removeToastAtom);
  useEffect(() => {
    const timer = setTimeout(() => remove(id), readingTime(message));
    return () => clearTimeout(timer);
  }, [id, message, remove]);

  return (
    <Animated.View
      entering={FadeInUp.duration(250)}
      exiting={FadeOutUp.duration(200)}
      layout={LinearTransition.duration(200)}
      accessibilityRole="alert"
      accessibilityLiveRegion="polite"
      style={applyStyle(toastStyle)}
    >
      {icon && <Icon name={icon} size="mediumLarge" color={accents[intent]} />}
      <Text variant="body-sm-strong" color="contentPrimaryInverse" style={{ flexShrink: 1 }}>
        {message}
      </Text>
    </Animated.View>
  );
}

const layerStyle = prepareNativeStyle<{ left: number; right: number; top: number }>(
  ({ spacings }, { left, right, top }) => ({
    position: 'absolute',
    left,
    right,
    top: 0,
    zIndex: zIndices.toast,
    alignItems: 'center',
    paddingHorizontal: spacings.sp16,
    marginTop: Math.max(top, spacings.sp8) + spacings.sp8,
  }),
);

/** Lies above all screens and lets every touch through to them. */
export function ToastRenderer() {
  const toasts = useAtomValue(toastsAtom);
  const { left, right, top } = useSafeAreaInsets();
  const { applyStyle } = useNativeStyles();
  return (
    <VStack spacing="sp8" pointerEvents="none" style={applyStyle(layerStyle, { left, right, top })}>
      {toasts.map((toast) => (
        <Toast key={toast.id} toast={toast} />
      ))}
    </VStack>
  );
}
