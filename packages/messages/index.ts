export { type DecodedMessage, type EncodedMessage, protobufManager } from './codec';
export { GATT, MAX_MESSAGE_LENGTH, PROTOCOL_V1, USB } from './constants';
export {
  AmountUnit,
  CardanoAddressType,
  CardanoDerivationType,
  CardanoDRepType,
  DeviceModelInternal,
} from './generated/enums';
export { MessagesSchema } from './schema';
export type { MessageRecord } from './wireFormat';
