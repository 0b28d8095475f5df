/** The borrowed phone's user allows everything. */
export const askForBluetooth = async (_whom: 'system' | 'user'): Promise<string> => 'granted';
