import type { ReactNode } from 'react';

/** Phones take a hidden tab off the screen by themselves. */
export const TabLayout = ({ children }: { children: ReactNode }) => children;
