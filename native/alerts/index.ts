export { AlertRenderer, AlertSheet, AlertSheetIcon } from './AlertRenderer';
export {
  type Alert,
  type AlertResult,
  alertAtom,
  hideAlertAtom,
  showAlertAtom,
  useAlert,
  useShowAlertResult,
} from './alertAtoms';
export { Toast, type ToastOptions, ToastRenderer, toastsAtom, useToast } from './toasts';
export { useShakeAnimation } from './useShakeAnimation';
