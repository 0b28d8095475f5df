import { startActivityAsync } from 'expo-intent-launcher';

/** Ends when the user is back. */
export const openPhoneSettings = async (action: string): Promise<void> => {
  await startActivityAsync(action);
};
