import { setStringAsync } from 'expo-clipboard';
import type { ShareOutcome, shareText as ShareText } from './shareText';

export type { ShareOutcome };

export const shareText: typeof ShareText = async (text) => {
  if (!navigator.share) {
    if (!(await setStringAsync(text))) throw new Error('The clipboard did not take the text');
    return 'copied';
  }
  try {
    await navigator.share({ text });
    return 'shared';
  } catch (cause) {
    if (cause instanceof DOMException && cause.name === 'AbortError') return 'dismissed';
    throw cause;
  }
};
