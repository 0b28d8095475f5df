import type { UnknownAction } from '@reduxjs/toolkit';
import { injectDispatch, useServices } from '@velto-common/redux-utils';
import { type RefObject, useEffect } from 'react';

export type RunningQuotes = { abort?: (reason?: string) => void };

type Options = {
  isFormValid: boolean;
  isLoading: boolean;
  anyQuotesLoaded: boolean;
  quotesPromiseRef: RefObject<RunningQuotes | null | undefined>;
  debounce: (callback: () => void) => void;
  getClearRequestAction: () => UnknownAction;
  getClearStateAction: () => UnknownAction;
};

const doNothing = () => {};

/** Offers are gone as soon as the form doesn't ask for them any more, or closes. */
export function useQuotesInvalidator({
  isFormValid,
  isLoading,
  anyQuotesLoaded,
  quotesPromiseRef,
  debounce,
  getClearRequestAction,
  getClearStateAction,
}: Options): void {
  const { dispatch } = useServices(injectDispatch);
  useEffect(() => {
    // This takes the place of a question that still waits to be asked.
    if (!isFormValid) debounce(doNothing);
  }, [isFormValid, debounce]);

  const isAskedInVain = !isFormValid && isLoading;
  useEffect(() => {
    if (isAskedInVain) quotesPromiseRef.current?.abort?.('Invalidating quotes');
  }, [isAskedInVain, quotesPromiseRef]);

  const areLoadedInVain = !isFormValid && anyQuotesLoaded;
  useEffect(() => {
    if (areLoadedInVain) dispatch(getClearRequestAction());
  }, [areLoadedInVain, dispatch, getClearRequestAction]);

  useEffect(
    () => () => {
      quotesPromiseRef.current?.abort?.('Component unmounted');
      dispatch(getClearStateAction());
    },
    [dispatch, quotesPromiseRef, getClearStateAction],
  );
}
