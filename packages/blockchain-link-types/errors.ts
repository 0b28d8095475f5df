const texts = {
  worker_not_found: 'Worker not found',
  worker_invalid: 'Invalid worker object',
  worker_timeout: 'Worker timeout',
  worker_runtime: 'Worker runtime error',
  worker_unknown_request: 'Unknown request type: ',
  invalid_param: 'Invalid parameter: ',
  websocket_runtime_error: 'Websocket runtime error',
  websocket_error_message: 'The backend answered with an error',
  invalid_answer: 'The backend answered with nonsense',
} as const;

export type CustomErrorCode = keyof typeof texts;

const isCode = (text: string): text is CustomErrorCode => Object.hasOwn(texts, text);

/**
 * The error of the blockchain link. A detail that begins with "+" is added to the code's own text,
 * another detail replaces it; a single text that is no code is the message.
 */
export class CustomError extends Error {
  override readonly name = 'CustomError';
  readonly code: string;

  constructor(codeOrMessage: string, given = '') {
    const standard = isCode(codeOrMessage) ? texts[codeOrMessage] : '';
    // Servers say why they refuse something, and some say it in another way than in a text.
    const detail = typeof given === 'string' ? given : JSON.stringify(given);
    super(
      detail.startsWith('+') ? standard + detail.slice(1) : detail || standard || codeOrMessage,
    );
    this.code = standard || detail ? codeOrMessage : '';
  }
}
