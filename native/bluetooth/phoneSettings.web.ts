import { settings } from '@korvel/settings';

/** The borrowed phone shows its settings in a window of their own. */
export const openPhoneSettings = async (_action: string): Promise<void> => {
  window.open(settings.bluetoothUrl.replace(/^ws/, 'http'), '_blank', 'noopener');
};
