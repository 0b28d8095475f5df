/** The daemon tells an error in place of an answer, and the host compares its text. */
export class BridgeError extends Error {
  override readonly name = 'BridgeError';

  constructor(readonly code: string) {
    super(code);
  }
}
