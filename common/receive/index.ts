export { getReceiveAddressForFlowEntry, getReceiveAddressToAdd } from './freshAddresses';
export {
  type GlobalReceiveAssetOption,
  getGlobalReceiveAssetDescriptionValues,
  useGlobalReceiveAssets,
} from './globalReceiveAssets';
export { isAddressOfAccount } from './ownAddresses';
export {
  keepRevealedAddresses,
  prepareReceiveReducer,
  type ReceiveState,
  receiveActions,
  selectCurrentFreshAddress,
  selectTouchedAddresses,
} from './receiveSlice';
export { selectIsReceivingBlocked } from './receivingBlocked';
