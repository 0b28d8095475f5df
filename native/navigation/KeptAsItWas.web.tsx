import { Suspense, use } from 'react';
import type { KeptAsItWasProps } from './KeptAsItWas';

const NEVER = new Promise<never>(() => {});

function Content({ isKept, children }: KeptAsItWasProps) {
  if (isKept) use(NEVER);
  return children;
}

/**
 * A browser gives a covered screen no size, and a long list that hears of it takes each of its rows for
 * a visible one and draws them all. What waits hears of nothing.
 */
export const KeptAsItWas = (props: KeptAsItWasProps) => (
  <Suspense>
    <Content {...props} />
  </Suspense>
);
