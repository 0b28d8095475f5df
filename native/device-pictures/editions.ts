import { DeviceModelInternal, models, normalizeDeviceColorVariant } from '@korvel/device-models';

/** The case, the line around it and around its buttons. */
export type EditionColors = { body: string; edge: string };

const slateBlack: EditionColors = { body: '#2B3634', edge: '#52625F' };
const pearlWhite: EditionColors = { body: '#EEF1EF', edge: '#C3CDCA' };
const fernGreen: EditionColors = { body: '#3B7459', edge: '#66A083' };
const coralRed: EditionColors = { body: '#D6624F', edge: '#EE9483' };
const amber: EditionColors = { body: '#DDA047', edge: '#F0C683' };
const lakeBlue: EditionColors = { body: '#3F7F9F', edge: '#74AEC9' };
const copper: EditionColors = { body: '#AF7050', edge: '#D29C80' };
const nightBlue: EditionColors = { body: '#2E4470', edge: '#5C75A8' };
const dune: EditionColors = { body: '#CBB899', edge: '#E5D7BF' };

const withButtons = [slateBlack, pearlWhite, fernGreen, coralRed, amber];

// In the order of the editions' numbers, which begin at 1.
const editions: Record<DeviceModelInternal, readonly EditionColors[]> = {
  [DeviceModelInternal.UNKNOWN]: [slateBlack],
  [DeviceModelInternal.QA10]: [slateBlack],
  [DeviceModelInternal.QB20]: [slateBlack],
  [DeviceModelInternal.QC20]: withButtons,
  [DeviceModelInternal.QD31]: withButtons,
  [DeviceModelInternal.QE30]: [slateBlack, pearlWhite, lakeBlue, copper, amber],
  [DeviceModelInternal.QF30]: [slateBlack, pearlWhite, nightBlue, dune],
};

/** An edition that this version doesn't know yet is drawn in the first one. */
export const getEditionColors = (
  model: DeviceModelInternal,
  color?: number | null,
): EditionColors =>
  editions[model][normalizeDeviceColorVariant(color) - 1] ?? editions[model][0] ?? slateBlack;

/** The glass of models whose front has a colour of its own. */
export const getFrontColors = (model: DeviceModelInternal, color?: number | null): EditionColors =>
  getEditionColors(
    model,
    Number(models[model].frontColors?.[normalizeDeviceColorVariant(color)] ?? 1),
  );
