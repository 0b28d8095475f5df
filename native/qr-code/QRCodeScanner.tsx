import { CameraView, useCameraPermissions } from 'expo-camera';
import { useEffect } from 'react';
import {
  type CameraState,
  type QRCodeScannerProps,
  ScannerFrame,
  useReportCodeOnce,
} from './scannerFrame';

function useCameraState(): CameraState {
  const [permission, requestPermission] = useCameraPermissions();
  const isUnanswered = permission !== null && !permission.granted && permission.canAskAgain;
  useEffect(() => {
    if (isUnanswered) requestPermission();
  }, [isUnanswered, requestPermission]);
  if (permission?.granted) return 'ready';
  return permission === null || permission.status === 'undetermined' ? 'asking' : 'denied';
}

export function QRCodeScanner({ onCodeScanned }: QRCodeScannerProps) {
  const state = useCameraState();
  const report = useReportCodeOnce(onCodeScanned);
  return (
    <ScannerFrame state={state}>
      {state === 'ready' && (
        <CameraView
          barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
          onBarcodeScanned={({ data }) => report(data)}
          style={{ flex: 1 }}
        />
      )}
    </ScannerFrame>
  );
}
