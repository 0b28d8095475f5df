import type { RefObject } from 'react';

/** On a phone the screen itself answers the back button. */
export function useCallOffOnBrowserBack(_isAsking?: RefObject<boolean>): void {}
