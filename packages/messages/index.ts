export {
  type DecodedMessage,
  type EncodedMessage,
  findSchema,
  ProtobufManager,
  protobufManager,
} from './codec';
export { GATT, MAX_MESSAGE_LENGTH, PROTOCOL_V1, USB } from './constants';
export * as MessagesSchema from './generated/messagesSchema';
export { DeviceModelInternal } from './generated/messagesSchema';
export { CodecError, type MessageRecord } from './wireFormat';
