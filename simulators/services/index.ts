export { createLogService } from './logs';
export { createMessageConfigService } from './messageConfig';
export { signText } from './signing';
