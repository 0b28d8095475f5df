import { DeviceModelInternal } from '@korvel/messages';

export { DeviceModelInternal };

export type DeviceModel = {
  name: string;
  /** The names of the colour editions by their number. */
  colors: Record<string, string>;
  /** The number of the front colour that each edition has. */
  frontColors?: Record<string, string>;
};

const withButtons: DeviceModel = {
  name: 'Korvel Zenta 3',
  colors: {
    1: 'Slate black',
    2: 'Pearl white',
    3: 'Fern green',
    4: 'Coral red',
    5: 'Amber',
  },
};

export const models: Record<DeviceModelInternal, DeviceModel> = {
  UNKNOWN: { name: 'Unknown', colors: withButtons.colors },
  QA10: { name: 'Korvel Zenta 1', colors: {} },
  QB20: { name: 'Korvel Zenta 2', colors: {} },
  QC20: withButtons,
  QD31: withButtons,
  QE30: {
    name: 'Korvel Zenta 5',
    colors: {
      1: 'Slate black',
      2: 'Pearl white',
      3: 'Lake blue',
      4: 'Copper',
      5: 'Amber',
    },
  },
  QF30: {
    name: 'Korvel Zenta 7',
    colors: {
      1: 'Slate black',
      2: 'Pearl white',
      3: 'Night blue',
      4: 'Dune',
    },
    frontColors: { 1: '1', 2: '2', 3: '1', 4: '1' },
  },
};

/** Devices that don't tell their colour, or tell 0, are drawn in the first one. */
export const normalizeDeviceColorVariant = (color: number | null | undefined): number => color || 1;

type ColoredDevice = {
  features?: { unit_color?: number | null } | null;
  khp?: { properties?: { model_variant?: number } | null } | null;
};

export const getDeviceColorVariant = ({ features, khp }: ColoredDevice): number =>
  normalizeDeviceColorVariant(features?.unit_color ?? khp?.properties?.model_variant);
