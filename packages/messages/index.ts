export {
  type DecodedMessage,
  type EncodedMessage,
  findSchema,
  ProtobufManager,
  protobufManager,
} from './codec';
export { GATT, MAX_MESSAGE_LENGTH, PROTOCOL_V1, USB } from './constants';
export {
  AmountUnit,
  CardanoAddressType,
  CardanoDerivationType,
  DeviceModelInternal,
} from './generated/enums';
export * as MessagesSchema from './generated/messagesSchema';
export { CodecError, type MessageRecord } from './wireFormat';
