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
  CardanoDRepType,
  DeviceModelInternal,
} from './generated/enums';
export { MessagesSchema } from './schema';
export { CodecError, type MessageRecord } from './wireFormat';
