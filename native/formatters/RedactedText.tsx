import { redactNumericalSubstring, useShouldRedactNumbers } from '@velto-native/atoms';

/** Bare text, without its figures where numbers are hidden. */
export const RedactedText = ({ text }: { text: string }) =>
  useShouldRedactNumbers({ strict: false }) ? redactNumericalSubstring(text) : text;
