import { createContext, useContext } from 'react';

type WalkthroughPosition = {
  /** This step is the one on screen. */
  isCurrent: boolean;
  showNextStep: () => void;
};

/** Each step gets its own from the walkthrough around it. */
export const WalkthroughPositionContext = createContext<WalkthroughPosition>({
  isCurrent: true,
  showNextStep: () => {},
});

export const useWalkthroughPosition = () => useContext(WalkthroughPositionContext);
