import type { BottomSheetModal as PlatformSheet } from '@gorhom/bottom-sheet';
import {
  type RefObject,
  useCallback,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';

type Stage = 'away' | 'coming' | 'up' | 'going';

/** Milliseconds after which no sheet is awaited any longer. */
const COMING = 2000;
/** Milliseconds in which a second press is still meant for what was there before. */
const HASTE = 300;

/**
 * Opens and closes a sheet at any moment. The platform's own forgets what it is told while it comes or goes: it may then
 * stay for ever, over another screen, with buttons that do nothing. Its backdrop comes late and may go at once:
 * `shield` keeps quick presses from the screen behind for so many milliseconds from now.
 */
export function useSheetStage(
  sheet: RefObject<PlatformSheet | null>,
  shield: (duration: number) => void,
) {
  const stage = useRef<Stage>('away');
  const hasBody = useRef(false);
  const isWantedAgain = useRef(false);
  const [returns, setReturns] = useState(0);

  const present = useCallback(() => {
    if (stage.current === 'going') isWantedAgain.current = true;
    else if (!hasBody.current) {
      stage.current = 'coming';
      shield(COMING);
      sheet.current?.present();
    }
    // Such a sheet has gone in this moment. While one is on its way, the platform would take a second press for an end.
    else if (stage.current === 'away') setReturns((count) => count + 1);
  }, [sheet, shield]);

  /** Told twice, the platform drops a sheet that doesn't move yet. Told once, it would keep it, and never show it again. */
  const drop = useCallback(() => {
    sheet.current?.dismiss();
    sheet.current?.dismiss();
  }, [sheet]);

  const close = useCallback(() => {
    isWantedAgain.current = false;
    if (stage.current === 'away') return;
    const wasComing = stage.current === 'coming';
    stage.current = 'going';
    shield(HASTE);
    // Without a body there is nothing to drop yet: that happens as soon as it is there.
    if (!hasBody.current) return;
    if (wasComing) drop();
    else sheet.current?.dismiss();
  }, [sheet, shield, drop]);

  // Its owner may go before it is up: the platform would leave it there alone.
  useLayoutEffect(
    () => () => {
      if (stage.current === 'coming') shield(HASTE);
      if (stage.current === 'coming' || (stage.current === 'going' && !hasBody.current)) drop();
    },
    [shield, drop],
  );

  useEffect(() => {
    if (returns) present();
  }, [returns, present]);

  const reports = useMemo(
    () => ({
      /** Its body lives exactly as long as the platform's sheet. */
      followBody: () => {
        hasBody.current = true;
        if (stage.current === 'going') drop();
        return () => {
          hasBody.current = false;
        };
      },
      /** Users may also draw it down, or up again. One that was dropped still moves for a moment. */
      onAnimate: (to: number) => {
        if (stage.current === 'away') return;
        stage.current = to < 0 ? 'going' : 'up';
        shield(HASTE);
      },
      /** Answers whether it stays away: somebody may have opened it while it went. */
      onDismiss: (): boolean => {
        if (stage.current === 'away') return false;
        stage.current = 'away';
        if (!isWantedAgain.current) return true;
        isWantedAgain.current = false;
        setReturns((count) => count + 1);
        return false;
      },
    }),
    [shield, drop],
  );
  return { present, close, ...reports };
}
