import { memo, type ReactNode } from 'react';

export type KeptAsItWasProps = { isKept: boolean; children: ReactNode };

/** Draws nothing that is new to it while it is kept. */
export const KeptAsItWas = memo(
  ({ children }: KeptAsItWasProps) => children,
  (_, { isKept }) => isKept,
);
