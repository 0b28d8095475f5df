export { createLogService } from './logs';
export { createMessageConfigService } from './messageConfig';
export { createRatesService } from './rates';
export { signText } from './signing';
