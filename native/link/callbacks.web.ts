/** A browser blocks windows that open long after the last press, and tells nobody of it. */
export const doCallbacksNeedPress = true;
