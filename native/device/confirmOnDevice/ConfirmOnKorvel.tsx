import { isDetoxTestBuild } from '@velto-native/config';
import {
  createRenderer,
  prepareNativeTheme,
  StylesProvider,
  useNativeStyles,
} from '@velto-native/theme';
import {
  type ReactNode,
  type Ref,
  useCallback,
  useEffect,
  useImperativeHandle,
  useState,
} from 'react';
import { View } from 'react-native';
import { SystemBars } from 'react-native-edge-to-edge';
import type { ConfirmOnKorvelHeaderProps } from './ConfirmOnKorvelHeader';
import { ConfirmOnKorvelSheet } from './ConfirmOnKorvelSheet';
import type { ConfirmOnKorvelHandle } from './useConfirmOnKorvelController';
import { LOWERED, RAISED, type SnapIndex } from './useConfirmOnKorvelSheet';

/** Long enough to read what to do; then the sheet makes room for what has to be compared. */
const INSTRUCTIONS_MS = isDetoxTestBuild() ? 0 : 1500;

export type ConfirmOnKorvelWrapperProps = Pick<
  ConfirmOnKorvelHeaderProps,
  'closeAction' | 'closeActionType' | 'isCloseButtonDisabled'
> & {
  children?: ReactNode;
  /** The screen reveals and closes the sheet; otherwise it is there from the start. */
  isManualControlEnabled?: boolean;
  controlRef?: Ref<ConfirmOnKorvelHandle>;
  /** Shown in the lowered sheet, such as what the device's display says. */
  preview?: ReactNode;
};

/** The screen's content, with the sheet over it. What it covers when lowered, it leaves free. */
function ConfirmOnKorvel({
  children,
  isManualControlEnabled = false,
  controlRef,
  ...header
}: ConfirmOnKorvelWrapperProps) {
  const { colors } = useNativeStyles().utils;
  const [index, setIndex] = useState<SnapIndex | undefined>(
    isManualControlEnabled ? undefined : RAISED,
  );
  const [areInstructionsNew, setAreInstructionsNew] = useState(!isManualControlEnabled);
  const [height, setHeight] = useState(0);
  const [headerHeight, setHeaderHeight] = useState(0);

  const moveTo = useCallback((next: SnapIndex | undefined) => {
    setAreInstructionsNew(false);
    setIndex(next);
  }, []);
  useEffect(() => {
    if (!areInstructionsNew) return;
    const timer = setTimeout(() => moveTo(LOWERED), INSTRUCTIONS_MS);
    return () => clearTimeout(timer);
  }, [areInstructionsNew, moveTo]);

  useImperativeHandle(
    controlRef,
    () => ({
      revealConfirmOnKorvelSheet() {
        setIndex(RAISED);
        setAreInstructionsNew(true);
      },
      closeSheet: () => moveTo(undefined),
      currentHeaderHeight: headerHeight,
    }),
    [moveTo, headerHeight],
  );

  const isShown = index !== undefined && height > 0;
  return (
    <View
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={{ flex: 1, overflow: 'hidden', backgroundColor: colors.surfaceFillPage }}
    >
      <View
        aria-hidden={index === RAISED}
        style={{ flex: 1, marginBottom: isShown ? headerHeight : 0 }}
      >
        {children}
      </View>
      {isShown && (
        <ConfirmOnKorvelSheet
          {...header}
          index={index}
          onSnap={moveTo}
          height={height}
          headerHeight={headerHeight}
          onHeaderHeight={setHeaderHeight}
        />
      )}
    </View>
  );
}

const theme = prepareNativeTheme({ colorVariant: 'dark' });
const renderer = createRenderer();

/** Always dark, with all that is in it: like the device itself, and unlike the rest of the app. */
export const ConfirmOnKorvelWrapper = (props: ConfirmOnKorvelWrapperProps) => (
  <StylesProvider theme={theme} renderer={renderer}>
    <SystemBars style="light" />
    <ConfirmOnKorvel {...props} />
  </StylesProvider>
);
