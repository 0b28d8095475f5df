// The three bytes in which a wireless device tells everybody around what it is and how it is doing.
import { DeviceModelInternal } from '@korvel/messages';
import { typedObjectKeys } from '@korvel/utils';

/** In the order of their bits. */
const FLAGS = ['pairing', 'bond_memory_full', 'connected', 'user_disconnected'] as const;

export type ManufacturerData = {
  deviceModel: DeviceModelInternal;
  /** The number of the colour edition. */
  deviceColor: number;
  filterPolicy?: Record<(typeof FLAGS)[number], boolean>;
};

const MODEL_IDS: Partial<Record<DeviceModelInternal, number>> = { [DeviceModelInternal.QF30]: 6 };

const findModel = (id: number | undefined) =>
  typedObjectKeys(MODEL_IDS).find((model) => MODEL_IDS[model] === id) ??
  DeviceModelInternal.UNKNOWN;

export function parseManufacturerData(bytes: ArrayLike<number>): ManufacturerData {
  if (bytes.length < 3) return { deviceModel: DeviceModelInternal.UNKNOWN, deviceColor: 0 };
  const isSet = (flag: (typeof FLAGS)[number]) => (bytes[0]! & (1 << FLAGS.indexOf(flag))) !== 0;
  return {
    deviceModel: findModel(bytes[2]),
    deviceColor: bytes[1]!,
    filterPolicy: {
      pairing: isSet('pairing'),
      bond_memory_full: isSet('bond_memory_full'),
      connected: isSet('connected'),
      user_disconnected: isSet('user_disconnected'),
    },
  };
}

export function serializeManufacturerData({
  deviceModel,
  deviceColor,
  filterPolicy,
}: ManufacturerData): [flags: number, color: number, modelId: number] {
  const flags = FLAGS.reduce(
    (sum, flag, bit) => (filterPolicy?.[flag] ? sum | (1 << bit) : sum),
    0,
  );
  return [flags, deviceColor, MODEL_IDS[deviceModel] ?? 0];
}
