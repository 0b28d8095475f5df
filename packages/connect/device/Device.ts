import type { VersionArray } from '@korvel/utils';
import type { DeviceCommands } from './commands';
import type { Features } from './features';

export interface Device {
  features: Features | undefined;
  getVersion(): VersionArray | undefined;
  getCommands(): DeviceCommands;
}
