export type CaptureOptions = { tags?: Record<string, unknown>; extra?: Record<string, unknown> };
export type CaptureException = (error: unknown, options?: CaptureOptions) => void;

let report: CaptureException = () => {};

/** The app hands in its error reporter at start, so that rooms below it can report too. */
export function setCaptureException(reporter: CaptureException): void {
  report = reporter;
}

export const captureException: CaptureException = (error, options) => report(error, options);
