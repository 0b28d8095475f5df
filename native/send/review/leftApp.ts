import { atom, useSetAtom } from 'jotai';
import { useEffect } from 'react';
import { AppState } from 'react-native';

/** Whether the user left the app while the device showed the current payment. */
export const wasAppLeftDuringReviewAtom = atom(false);

/** For the screens of a review. Looking an address up in another app is what they ask for. */
export function useNoticeAppLeft(): void {
  const setWasLeft = useSetAtom(wasAppLeftDuringReviewAtom);
  useEffect(() => {
    const { remove } = AppState.addEventListener('change', (state) => {
      if (state === 'background') setWasLeft(true);
    });
    return remove;
  }, [setWasLeft]);
}
