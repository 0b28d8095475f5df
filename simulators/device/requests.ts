import { type MessageRecord, MessagesSchema } from '@korvel/messages';
import { Check } from '@korvel/schema-utils';
import { dataError } from './failure';

/** Leaves out the fields of a decoded record that were not sent. */
function sentFields(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(sentFields);
  if (typeof value !== 'object' || value === null || ArrayBuffer.isView(value)) return value;
  return Object.fromEntries(
    Object.entries(value)
      .filter(([, field]) => field !== null && field !== undefined)
      .map(([name, field]) => [name, sentFields(field)]),
  );
}

/** Gives what a host has sent, if it is all that such a message needs. */
export function checkMessage<T extends keyof MessagesSchema.MessageType>(
  type: T,
  message: MessageRecord,
): MessagesSchema.MessageType[T] {
  const record = sentFields(message) as MessageRecord;
  // Firmware is checked as bytes; everything else travels as text.
  if (type === 'FirmwareUpload' && typeof record.payload === 'string')
    record.payload = Buffer.from(record.payload, 'hex');
  if (!Check(MessagesSchema.MessageType.properties[type], record))
    throw dataError(`Invalid message: ${type}`);
  return record as MessagesSchema.MessageType[T];
}
