import { type RefObject, useEffect } from 'react';
import type { View } from 'react-native';

const FOCUSABLE =
  'a[href], button, input, textarea, select, [tabindex]:not([tabindex="-1"]), [role="dialog"]';

/**
 * A sheet rises from below the screen. Whatever asks the browser for a part of it meanwhile would
 * scroll its frame, which no hand could scroll back.
 */
function forbidScrollingOfFrames(element: HTMLElement | null) {
  for (let frame = element?.parentElement; frame; frame = frame.parentElement) {
    if (getComputedStyle(frame).overflowY === 'hidden') frame.style.overflow = 'clip';
  }
}

/** Holds the keyboard inside of what has come up above the page, and takes it back afterwards. */
export function useAccessibilityFocus(ref: RefObject<View | null>): void {
  useEffect(() => {
    const dialog = ref.current as unknown as HTMLElement | null;
    const before = document.activeElement as HTMLElement | null;
    forbidScrollingOfFrames(dialog);
    dialog?.style.setProperty('outline', 'none');
    dialog?.focus({ preventScroll: true });
    const stayInside = (event: KeyboardEvent) => {
      if (event.key !== 'Tab' || !dialog?.isConnected) return;
      const stops = [...dialog.querySelectorAll<HTMLElement>(FOCUSABLE)].filter(
        (element) => element.offsetParent !== null && !element.hasAttribute('disabled'),
      );
      const [edge, opposite] = event.shiftKey ? [stops[0], stops.at(-1)] : [stops.at(-1), stops[0]];
      const current = document.activeElement;
      if (current !== edge && dialog.contains(current) && current !== dialog) return;
      if (current === dialog && !event.shiftKey) return;
      event.preventDefault();
      opposite?.focus();
    };
    document.addEventListener('keydown', stayInside);
    return () => {
      document.removeEventListener('keydown', stayInside);
      before?.focus?.({ preventScroll: true });
    };
  }, [ref]);
}
