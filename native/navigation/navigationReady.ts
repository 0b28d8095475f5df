import { createContext } from 'react';

/** True once the container can navigate. */
export const IsNavigationReadyContext = createContext(false);
