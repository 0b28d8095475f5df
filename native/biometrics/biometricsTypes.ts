/** What switching the lock has led to. */
export enum BiometricsToggleResult {
  Enabled = 'Enabled',
  Disabled = 'Disabled',
  BiometricsNotAvailable = 'BiometricsNotAvailable',
}

export enum AuthenticateError {
  /** Also for a prompt that was cancelled: the way to the next one is the button on the lock. */
  AuthenticationFailed = 'AuthenticationFailed',
}
