export { KillswitchMessageScreen } from './KillswitchMessageScreen';
export {
  ContextMessage,
  canHandleCtaAction,
  MessageLink,
  MessageSystemBannerRenderer,
  useIsMessageSystemBannerVisible,
} from './messages';
