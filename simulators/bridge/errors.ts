/** What the daemon tells instead of an answer: the host compares with the text. */
export class BridgeError extends Error {
  override readonly name = 'BridgeError';

  constructor(readonly code: string) {
    super(code);
  }
}
