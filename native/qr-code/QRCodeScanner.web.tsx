import { useEffect, useRef, useState } from 'react';
import { readQrPixels } from './readQrPixels.web';
import {
  type CameraState,
  type QRCodeScannerProps,
  ScannerFrame,
  useReportCodeOnce,
} from './scannerFrame';

const PAUSE_MS = 150;

const toCameraState = (cause: unknown): CameraState =>
  cause instanceof DOMException && cause.name === 'NotAllowedError' ? 'denied' : 'missing';

export function QRCodeScanner({ onCodeScanned }: QRCodeScannerProps) {
  const video = useRef<HTMLVideoElement>(null);
  const [state, setState] = useState<CameraState>('asking');
  const report = useReportCodeOnce(onCodeScanned);
  const latestReport = useRef(report);
  latestReport.current = report;

  useEffect(() => {
    let isClosed = false;
    let stream: MediaStream | undefined;
    let timer: ReturnType<typeof setTimeout>;
    const stop = () => {
      for (const track of stream?.getTracks() ?? []) track.stop();
    };
    const look = async () => {
      const element = video.current;
      const code =
        element && (await readQrPixels(element, element.videoWidth, element.videoHeight));
      if (isClosed) return;
      if (code) latestReport.current(code);
      timer = setTimeout(look, PAUSE_MS);
    };
    const start = async () => {
      try {
        stream = await navigator.mediaDevices.getUserMedia({
          video: { facingMode: 'environment' },
        });
        if (isClosed) return stop(); // the user left before the camera was there
        if (video.current) video.current.srcObject = stream;
        setState('ready');
        await look();
      } catch (cause) {
        if (!isClosed) setState(toCameraState(cause));
      }
    };
    start();
    return () => {
      isClosed = true;
      clearTimeout(timer);
      stop();
    };
  }, []);

  return (
    <ScannerFrame state={state}>
      {/* Mounted from the start: it has to be there when the picture comes. */}
      <video
        ref={video}
        autoPlay
        muted
        playsInline
        style={{
          position: 'absolute',
          width: '100%',
          height: '100%',
          objectFit: 'cover',
          visibility: state === 'ready' ? 'visible' : 'hidden',
        }}
      />
    </ScannerFrame>
  );
}
