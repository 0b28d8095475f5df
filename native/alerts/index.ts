export { AlertRenderer } from './AlertRenderer';
export {
  type Alert,
  alertAtom,
  showAlertAtom,
  useAlert,
  useShowAlertResult,
  waitForAlertsToClose,
} from './alertAtoms';
export { type ToastOptions, ToastRenderer, toastsAtom, useToast } from './toasts';
