import { KhpMessageTypeSchema, MessageTypeSchema, messageSchemas } from './generated/descriptors';
import {
  decodeRecord,
  encodeRecord,
  type MessageDescriptor,
  type MessageRecord,
} from './wireFormat';

export type EncodedMessage = { messageType: number; message: Uint8Array };
export type DecodedMessage = { type: string; message: MessageRecord };

type Found = { schema: MessageDescriptor; messageType: number; messageName: string };

const schemas = new Map(Object.entries(messageSchemas));

const messageNameOf = (enumName: string) =>
  enumName.replace('KhpMessageType_', '').replace('MessageType_', '');

function findByNumber(id: number): Found {
  const value = [MessageTypeSchema(), KhpMessageTypeSchema()]
    .flatMap(({ values }) => values)
    .find(({ number }) => number === id);
  if (!value)
    throw new Error(
      `MessageType with ID ${id} not found. Check MessageType and KhpMessageType enums.`,
    );
  const messageName = messageNameOf(value.name);
  const schema = schemas.get(`${messageName}Schema`)?.();
  if (!schema)
    throw new Error(
      `Schema "${messageName}" (from ID ${id}) not found. Available: ${schemas.size}`,
    );
  return { schema, messageType: schema.wireType || id, messageName };
}

function findByName(name: string): Found {
  const schema = schemas.get(`${name}Schema`)?.();
  if (!schema) throw new Error(`Schema ${name} not found`);
  // A name that both enums list has the number of the encrypted channel.
  const value = [KhpMessageTypeSchema(), MessageTypeSchema()]
    .flatMap(({ values }) => values)
    .find((each) => messageNameOf(each.name) === schema.name);
  return { schema, messageType: schema.wireType || (value?.number ?? -1), messageName: name };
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
