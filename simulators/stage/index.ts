import { type Loopback, startLoopback } from '@velto-simulators/loopback';
import { createFiles } from './files';

type Options = {
  port?: number;
  /** The folder of the built app. */
  webRoot?: string;
};

export type Stage = Loopback;

/** All simulators there are, and the app, on one port. */
export async function startStage({ port, webRoot }: Options = {}): Promise<Stage> {
  const loopback = await startLoopback({ port });
  if (webRoot) loopback.mount('', createFiles(webRoot));
  return loopback;
}
