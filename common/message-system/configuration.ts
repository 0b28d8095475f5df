// From the maker's signed text to a configuration, or the reason why it does not count.
import { readSignedText } from '@korvel/jws';
import { err, ok, parseJSON, type Result } from '@korvel/utils';
import type { MessageSystemConfig } from './types';

export type ConfigurationError = 'unsigned' | 'malformed' | 'outdated';

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const hasConditions = (entry: unknown): entry is Record<string, unknown> =>
  isRecord(entry) && Array.isArray(entry.conditions) && entry.conditions.every(isRecord);

const isMessageEntry = (entry: unknown) =>
  hasConditions(entry) &&
  isRecord(entry.message) &&
  typeof entry.message.id === 'string' &&
  (entry.message.feature === undefined || Array.isArray(entry.message.feature));

const isExperimentEntry = (entry: unknown) =>
  hasConditions(entry) &&
  isRecord(entry.experiment) &&
  typeof entry.experiment.id === 'string' &&
  Array.isArray(entry.experiment.groups);

/** An entry of a form that this version does not know is left out, and the others still count. */
function readConfiguration(text: string): MessageSystemConfig | undefined {
  const config = parseJSON(text);
  if (!isRecord(config) || config.version !== 1 || !Number.isSafeInteger(config.sequence))
    return undefined;
  const { messages, experiments } = config;
  if (!Array.isArray(messages) || !Array.isArray(experiments)) return undefined;
  return {
    version: 1,
    sequence: config.sequence as number,
    messages: messages.filter(isMessageEntry),
    experiments: experiments.filter(isExperimentEntry),
  };
}

export function readSignedConfiguration(
  text: string,
  keys: readonly string[],
  storedSequence: number,
): Result<MessageSystemConfig, ConfigurationError> {
  const signed = readSignedText(text.trim(), keys);
  if (!signed.success) return err('unsigned');
  const config = readConfiguration(signed.payload);
  if (!config) return err('malformed');
  // Somebody who replays an older text could bring a withdrawn switch back.
  return config.sequence < storedSequence ? err('outdated') : ok(config);
}
