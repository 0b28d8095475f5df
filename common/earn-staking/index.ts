export { createStakingCompositionRoot } from './compositionRoot';
export { createStakingDeviceAccess } from './deviceAccess';
export { prepareStakingMiddleware } from './engine/middleware';
export { stakingReducer } from './state/stakingReducer';
