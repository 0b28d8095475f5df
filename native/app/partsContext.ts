/*
 * Lets components take one of the app's parts by name, and throws at once where no provider has
 * supplied them.
 */
import { createContext, useContext } from 'react';
import type { AppParts } from './parts';

const PartsContext = createContext<AppParts | undefined>(undefined);

export const PartsProvider = PartsContext;

export function usePart<Name extends keyof AppParts>(name: Name): AppParts[Name] {
  const parts = useContext(PartsContext);
  if (!parts) throw new Error(`${name} needs the app around it`);
  return parts[name];
}
