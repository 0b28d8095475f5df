export { createDataHost } from './dataHost';
export { createDefinitionsService } from './definitions';
export { createFeedbackService } from './feedback';
export { createFingerprintReader, type Touch } from './fingerprint';
export { createLogService } from './logs';
export { createMessageConfigService } from './messageConfig';
export { createRatesService, getPrice } from './rates';
export { signText } from './signing';
export { createTokenListsService } from './tokenLists';
