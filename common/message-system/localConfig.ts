import type { MessageSystemConfig } from './types';

/** What developers try messages with, in place of the published configuration. */
export const localConfig: MessageSystemConfig = {
  version: 1,
  sequence: 0,
  messages: [],
  experiments: [],
};
