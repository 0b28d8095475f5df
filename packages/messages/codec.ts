import type { DescMessage } from '@bufbuild/protobuf';
import {
  KhpMessageTypeSchema,
  MessageTypeSchema,
  messageSchemas,
  wire_type,
} from './generated/descriptors';
import { decodeRecord, encodeRecord, type MessageRecord } from './wireFormat';

export type EncodedMessage = { messageType: number; message: Uint8Array };
export type DecodedMessage = { type: string; message: MessageRecord };

type Found = { schema: DescMessage; messageType: number; messageName: string };

const schemas = new Map<string, DescMessage>(Object.entries(messageSchemas));
const numbersByName = new Map(
  // A name that both enums list keeps the number of the encrypted channel.
  [...MessageTypeSchema.values, ...KhpMessageTypeSchema.values].map(({ name, number }) => [
    name.replace('KhpMessageType_', '').replace('MessageType_', ''),
    number,
  ]),
);

/** The number that a message carries in its own definition. */
function getWireType({ proto }: DescMessage): number | undefined {
  const option = proto.options?.$unknown?.find(({ no }) => no === wire_type.number);
  return option?.data[0] || undefined;
}

function findByNumber(id: number): Found {
  const value = MessageTypeSchema.value[id] ?? KhpMessageTypeSchema.value[id];
  if (!value)
    throw new Error(
      `MessageType with ID ${id} not found. Check MessageType and KhpMessageType enums.`,
    );
  const messageName = value.name.replace('KhpMessageType_', '').replace('MessageType_', '');
  const schema = schemas.get(`${messageName}Schema`);
  if (!schema)
    throw new Error(
      `Schema "${messageName}" (from ID ${id}) not found. Available: ${schemas.size}`,
    );
  return { schema, messageType: getWireType(schema) ?? id, messageName };
}

function findByName(name: string): Found {
  const schema = schemas.get(`${name}Schema`);
  if (!schema) throw new Error(`Schema ${name} not found`);
  const messageType = getWireType(schema) ?? numbersByName.get(schema.name) ?? -1;
  return { schema, messageType, messageName: name };
}

const found = new Map<number | string, Found>();

export function findSchema(nameOrNumber: number | string): Found {
  const known = found.get(nameOrNumber);
  if (known) return known;
  const schema =
    typeof nameOrNumber === 'number' ? findByNumber(nameOrNumber) : findByName(nameOrNumber);
  found.set(nameOrNumber, schema);
  return schema;
}

export const ProtobufManager = () => ({
  encode(name: string, data: MessageRecord): EncodedMessage {
    const { schema, messageType } = findSchema(name);
    return { messageType, message: encodeRecord(schema, data) };
  },
  decode(typeOrName: number | string, bytes: Uint8Array): DecodedMessage {
    const { schema, messageName } = findSchema(typeOrName);
    return { type: messageName, message: decodeRecord(schema, bytes) };
  },
});

export const protobufManager = ProtobufManager();
