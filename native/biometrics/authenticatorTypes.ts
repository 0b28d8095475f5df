/** How a question for finger or face ended. */
export type AuthenticationOutcome = 'passed' | 'failed' | 'cancelled' | 'lockedOut' | 'unavailable';

export type Authenticator = {
  /** Whether the phone has a sensor that knows its owner. */
  isReady: () => Promise<boolean>;
  /** False on a phone without any lock of its own: whoever holds it can open everything. */
  isPhoneLocked: () => Promise<boolean>;
  ask: (message: string) => Promise<AuthenticationOutcome>;
  /**
   * How long a dialog of the phone, such as the one that allows USB, may take the foreground without
   * counting as having left the app.
   */
  dialogTime: number;
};
