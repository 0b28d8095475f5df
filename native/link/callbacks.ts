/** A phone opens the app that waits for an answer by itself. */
export const doCallbacksNeedPress = false;
