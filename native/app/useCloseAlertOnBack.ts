/** On a phone the alert itself answers the back button. */
export function useCloseAlertOnBack(): void {}
