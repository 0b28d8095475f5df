/** A browser shows its own windows as it likes. */
export async function hideInAppSwitcher(_isHidden: boolean): Promise<void> {}
