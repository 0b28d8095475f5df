/** On a phone the screen itself answers the back button. */
export function useCallOffOnBrowserBack(): void {}
