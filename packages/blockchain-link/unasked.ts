import { captureException } from '@korvel/utils';

/** For what servers tell unasked: nobody waits for it, and what they get wrong must not end the app. */
export const unasked =
  <Event>(listener: (event: Event) => void) =>
  (event: Event): void => {
    try {
      listener(event);
    } catch (error) {
      captureException(error);
    }
  };
