import { type RefObject, useEffect, useRef } from 'react';

/** Tells an answer that comes late whether the screen that asked for it is still open. */
export function useIsThere(): RefObject<boolean> {
  const isThere = useRef(true);
  useEffect(() => {
    isThere.current = true;
    return () => {
      isThere.current = false;
    };
  }, []);
  return isThere;
}
