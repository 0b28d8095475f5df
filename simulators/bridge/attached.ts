// The daemon knows which devices are plugged in, and who holds each of them.

import { TRANSPORT_ERROR } from '@korvel/transport';
import type { Cable, LinkKind, Model, SimulatedDevice } from '@velto-simulators/device';
import { BridgeError } from './errors';

export type Descriptor = {
  path: string;
  session: string | null;
  sessionOwner?: string;
  vendor: number;
  product: number;
  type: number;
  id: string | null;
  apiType: LinkKind;
  model: number;
  debug: boolean;
  debugSession: null;
};

export type Attached = {
  device: SimulatedDevice;
  cable: Cable;
  descriptor: Descriptor;
  /** The signal is aborted when somebody else takes the device, or it goes. */
  holding: AbortController;
};

const MODEL_NUMBERS: Record<Model, number> = {
  QA10: 1,
  QB20: 2,
  QC20: 3,
  QD31: 4,
  QE30: 5,
  QF30: 6,
};
const USB_IDS = { vendor: 0x4b56, product: 0x0001, bootloaderProduct: 0x0002 };
const TYPES = { Q1: 1, Q1Boot: 2, Q2: 3, Q2Boot: 4 };

function describe(device: SimulatedDevice, path: string, apiType: LinkKind): Descriptor {
  const { model, isInBootloader, deviceId } = device.state;
  const isFirstGeneration = model === 'QA10';
  const type = isFirstGeneration
    ? isInBootloader
      ? TYPES.Q1Boot
      : TYPES.Q1
    : isInBootloader
      ? TYPES.Q2Boot
      : TYPES.Q2;
  return {
    path,
    session: null,
    vendor: USB_IDS.vendor,
    product: isInBootloader ? USB_IDS.bootloaderProduct : USB_IDS.product,
    type,
    id: isInBootloader ? null : deviceId,
    apiType,
    model: MODEL_NUMBERS[model],
    debug: false,
    debugSession: null,
  };
}

export class AttachedDevices {
  private readonly devices = new Map<string, Attached>();
  /** These sessions had their device unplugged under them. */
  private readonly lost = new Set<string>();
  private readonly changes = new Set<() => void>();
  private lastPath = 0;
  private lastSession = 0;

  attach(device: SimulatedDevice) {
    const onPlugged = ({ cable, link }: { cable: Cable; link: LinkKind }) => {
      // The other end of a wireless link is a phone.
      if (link !== 'usb') return;
      const path = `${++this.lastPath}`;
      const descriptor = describe(device, path, link);
      this.devices.set(path, { device, cable, descriptor, holding: new AbortController() });
      this.tellChange();
    };
    device.on('plugged', onPlugged);
    device.on('unplugged', ({ cable }) => {
      for (const [path, known] of this.devices) {
        if (known.cable !== cable) continue;
        this.devices.delete(path);
        if (known.descriptor.session) this.lost.add(known.descriptor.session);
        known.holding.abort(new BridgeError(TRANSPORT_ERROR.DEVICE_DISCONNECTED_DURING_ACTION));
      }
      this.tellChange();
    });
    for (const plugged of device.cables) onPlugged(plugged);
  }

  list = () => [...this.devices.values()].map(({ descriptor }) => descriptor);

  onChange(listener: () => void): () => void {
    this.changes.add(listener);
    return () => this.changes.delete(listener);
  }

  private tellChange() {
    for (const listener of [...this.changes]) listener();
  }

  private hold(known: Attached, session: string | null, sessionOwner?: string) {
    known.holding.abort(new BridgeError(TRANSPORT_ERROR.SESSION_NOT_FOUND));
    known.holding = new AbortController();
    known.descriptor = { ...known.descriptor, session, sessionOwner };
    this.tellChange();
  }

  acquire(path: string, previous: string | null, owner?: string): string {
    const known = this.devices.get(path);
    if (!known) throw new BridgeError(TRANSPORT_ERROR.DEVICE_NOT_FOUND);
    if (known.descriptor.session !== previous)
      throw new BridgeError(TRANSPORT_ERROR.SESSION_WRONG_PREVIOUS);
    const session = `${++this.lastSession}`;
    // Chunks that the last host left unread are not for the next one.
    known.cable.drop();
    this.hold(known, session, owner);
    return session;
  }

  find(session: string): Attached {
    const known = [...this.devices.values()].find(
      ({ descriptor }) => descriptor.session === session,
    );
    if (known) return known;
    throw new BridgeError(
      this.lost.has(session)
        ? TRANSPORT_ERROR.DEVICE_DISCONNECTED_DURING_ACTION
        : TRANSPORT_ERROR.SESSION_NOT_FOUND,
    );
  }

  release(session: string) {
    this.hold(this.find(session), null);
  }
}
