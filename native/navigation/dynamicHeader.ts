import { createContext, useContext } from 'react';

/** What a header knows of the screen around it. */
export const DynamicHeaderContext = createContext({ isScrollableHeaderScrolled: false });

export const useDynamicHeader = () => useContext(DynamicHeaderContext);
