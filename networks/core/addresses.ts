import { type AddressValidator, addressType } from './module';

/** For families all of whose addresses are plain account addresses, the same on each network. */
export const createPlainValidator = (
  isAddressValid: (address: string) => boolean,
): AddressValidator => ({
  isAddressValid: (address) => isAddressValid(address),
  getAddressType: (address) => (isAddressValid(address) ? addressType.ADDRESS : undefined),
});
