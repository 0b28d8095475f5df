/** Without it a screen reader reads every language as English, and Japanese gets the letters of Chinese. */
export function tellPageLanguage(language: string): void {
  if (typeof document === 'undefined') return;
  document.documentElement.lang = language;
  // Japanese has no spaces: lines would end in the middle of a word.
  document.documentElement.style.wordBreak = language.startsWith('ja') ? 'auto-phrase' : '';
}
