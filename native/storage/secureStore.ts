import { getItemAsync, setItemAsync } from 'expo-secure-store';

/** Where the phone keeps single secrets. An absent item reads as null; a failure throws. */
export type SecureStore = {
  getItem: (name: string) => Promise<string | null>;
  setItem: (name: string, value: string) => Promise<void>;
};

export const secureStore: SecureStore = {
  getItem: (name) => getItemAsync(name),
  setItem: (name, value) => setItemAsync(name, value),
};
