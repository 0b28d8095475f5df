import { createContext, type ReactNode, useContext, useMemo } from 'react';
import {
  shallowEqual,
  useDispatch as useStoreDispatch,
  useSelector as useStoreSelector,
} from 'react-redux';
import type { RootState, Services } from '.';
import type { AppDispatch } from './commands';

/** Picks a member of the services container: `injectNativeAnalytics` returns { analytics }. */
export type Injector<T extends object = object> = (services: Services) => T;

export const injectDispatch = ({ dispatch }: Services) => ({ dispatch });

type Merged<I extends readonly Injector[]> = I extends readonly [
  Injector<infer First>,
  ...infer Rest extends readonly Injector[],
]
  ? Omit<First, keyof Merged<Rest>> & Merged<Rest>
  : unknown;

const ServicesContext = createContext<Services | undefined>(undefined);

type ProviderProps = { services: Partial<Services>; children?: ReactNode };

export const ServicesProvider = ({ services, children }: ProviderProps) => (
  <ServicesContext.Provider value={services as Services}>{children}</ServicesContext.Provider>
);

function useContainer(): Services {
  const services = useContext(ServicesContext);
  if (!services) throw new Error('useServices needs a ServicesProvider above it');
  return services;
}

/** The merge of what the injectors pick; a later one wins where two pick the same name. */
export function useServices<const I extends readonly Injector[]>(...injectors: I): Merged<I> {
  const services = useContainer();
  // biome-ignore lint/correctness/useExhaustiveDependencies: injectors are module constants
  return useMemo(
    () => Object.assign({}, ...injectors.map((inject) => inject(services))) as Merged<I>,
    [services, ...injectors],
  );
}

/** The current value of the one getter that the injector picks. */
export function useGetter<T>(injector: Injector<Record<string, () => T>>): T {
  const [getter] = Object.values(injector(useContainer()));
  if (!getter) throw new Error('useGetter needs an injector that picks a getter');
  return getter();
}

/** Reads the store at the time of the call. */
export const toGetter =
  <State, Args extends unknown[], T>(
    getState: () => State,
    selector: (state: State, ...args: Args) => T,
  ) =>
  (...args: Args): T =>
    selector(getState(), ...args);

/** Compares shallowly, so that a new list with the same members draws nothing again. */
export const useSelector = <T,>(
  selector: (state: RootState) => T,
  isEqual: (a: T, b: T) => boolean = shallowEqual,
): T => useStoreSelector(selector, isEqual);

export const useDispatch = (): AppDispatch => useStoreDispatch<AppDispatch>();
