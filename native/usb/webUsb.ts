import { requireNativeModule } from 'expo';
import { PhoneUsbHost, type WebUsbModule } from './phoneUsbHost';

export class WebUSB extends PhoneUsbHost {
  constructor() {
    super(requireNativeModule<WebUsbModule>('WebUSB'));
  }
}
