/** A phone's screen reader knows the language of the app. */
export const tellPageLanguage = (_: string): void => {};
