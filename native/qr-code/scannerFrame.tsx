// What the scanner looks like, wherever its picture comes from.
import { Box, CenteredTitleHeader, Loader } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { prepareNativeStyle, useNativeStyles } from '@velto-native/theme';
import { type ReactNode, useCallback, useRef } from 'react';
import { View } from 'react-native';
import { CameraPermissionError } from './CameraPermissionError';

export type QRCodeScannerProps = { onCodeScanned: (data: string) => void };

/** Whether there is a picture to read codes from. */
export type CameraState = 'asking' | 'denied' | 'missing' | 'ready';

const frameStyle = prepareNativeStyle(({ borders, colors }) => ({
  width: '100%',
  maxWidth: 320,
  aspectRatio: 1,
  alignSelf: 'center',
  overflow: 'hidden',
  borderRadius: borders.radii.r16,
  backgroundColor: colors.surfaceFillSunken,
}));

export function ScannerFrame({ state, children }: { state: CameraState; children: ReactNode }) {
  const { applyStyle } = useNativeStyles();
  if (state === 'denied') return <CameraPermissionError />;
  if (state === 'missing')
    return (
      <Box paddingTop="sp32" testID="@qr-code/camera-missing">
        <CenteredTitleHeader
          title={<Translation id="qrCode.missingCamera.title" />}
          subtitle={<Translation id="qrCode.missingCamera.description" />}
        />
      </Box>
    );
  return (
    <View style={applyStyle(frameStyle)} testID="@qr-code/camera">
      {children}
      {state === 'asking' && (
        <Box flex={1} alignItems="center" justifyContent="center">
          <Loader />
        </Box>
      )}
    </View>
  );
}

/** A camera sees the same code many times a second: it is reported once. */
export function useReportCodeOnce(onCodeScanned: (data: string) => void) {
  const lastCode = useRef<string>(undefined);
  return useCallback(
    (data: string) => {
      if (!data || data === lastCode.current) return;
      lastCode.current = data;
      onCodeScanned(data);
    },
    [onCodeScanned],
  );
}
