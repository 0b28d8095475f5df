import { DeviceModelInternal } from '@korvel/device-models';
import { Icon, type IconName, type IconProps } from './Icon';

export const deviceModelToIconName: Record<DeviceModelInternal, IconName> = {
  [DeviceModelInternal.UNKNOWN]: 'korvelZenta1',
  [DeviceModelInternal.QA10]: 'korvelZenta1',
  [DeviceModelInternal.QB20]: 'korvelZenta2',
  [DeviceModelInternal.QC20]: 'korvelZenta3',
  [DeviceModelInternal.QD31]: 'korvelZenta3',
  [DeviceModelInternal.QE30]: 'korvelZenta5',
  [DeviceModelInternal.QF30]: 'korvelZenta5',
};

type DeviceModelIconProps = Omit<IconProps, 'name'> & { deviceModel: DeviceModelInternal };

export const DeviceModelIcon = ({ deviceModel, ...props }: DeviceModelIconProps) => (
  <Icon name={deviceModelToIconName[deviceModel]} {...props} />
);
