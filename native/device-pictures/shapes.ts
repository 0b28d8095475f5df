/*
 * Gives the measures from which each device model is drawn. All positions count from the top left
 * corner of the case, in the drawing's own units, so only their proportions matter once it is
 * scaled.
 */
import { DeviceModelInternal } from '@korvel/device-models';

export type Rect = { x: number; y: number; width: number; height: number; radius: number };

export type DeviceShape = {
  width: number;
  height: number;
  radius: number;
  display: Rect;
  /** Two buttons below the display, or a display to touch. */
  buttonsY?: number;
  /** A glass front that lies in a frame of the edition's colour. */
  front?: Rect;
};

/**
 * The display is centred, as 20 + 56 + 20 = 96. It ends at 28 + 72 = 100, which leaves room for
 * the buttons, whose centres lie at 142.
 */
const zenta3: DeviceShape = {
  width: 96,
  height: 192,
  radius: 20,
  display: { x: 20, y: 28, width: 56, height: 72, radius: 5 },
  buttonsY: 142,
};

const zenta5: DeviceShape = {
  width: 112,
  height: 192,
  radius: 28,
  display: { x: 16, y: 28, width: 80, height: 96, radius: 10 },
};

/**
 * The Record type demands an entry for each model, so a new one fails to compile until it has a
 * shape. A front must fit its case: for QF30, 7 + 114 + 7 = 128 across and 7 + 202 + 7 = 216 down.
 */
export const deviceShapes: Record<DeviceModelInternal, DeviceShape> = {
  [DeviceModelInternal.UNKNOWN]: zenta5,
  [DeviceModelInternal.QA10]: {
    width: 96,
    height: 192,
    radius: 32,
    display: { x: 16, y: 38, width: 64, height: 44, radius: 4 },
    buttonsY: 126,
  },
  [DeviceModelInternal.QB20]: {
    width: 128,
    height: 192,
    radius: 24,
    display: { x: 18, y: 30, width: 92, height: 92, radius: 5 },
  },
  [DeviceModelInternal.QC20]: zenta3,
  [DeviceModelInternal.QD31]: zenta3,
  [DeviceModelInternal.QE30]: zenta5,
  [DeviceModelInternal.QF30]: {
    width: 128,
    height: 216,
    radius: 32,
    display: { x: 18, y: 30, width: 92, height: 136, radius: 12 },
    front: { x: 7, y: 7, width: 114, height: 202, radius: 26 },
  },
};
