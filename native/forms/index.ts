// Forms build their schemas through the kit, so that its messages hold for all of them.
export { useFormContext, useFormState, useWatch } from 'react-hook-form';
export { AddressField, type AddressFieldProps } from './AddressField';
export {
  ANIMATED_DOUBLE_VIEW_SWITCH_ANIMATION_DURATION,
  AnimatedDoubleView,
  type DoubleViewName,
} from './AnimatedDoubleView';
export {
  type AmountInputRenderArguments,
  AnimatedDoubleInput,
  BaseAmountInputs,
} from './amountInputs';
export { ClipboardCopyMenu, CopyButton, useCopyToClipboard } from './clipboard';
export {
  FormSubmitButton,
  SecureTextInputField,
  SelectField,
  type SelectFieldProps,
  TextInputField,
  type TextInputFieldProps,
} from './fields';
export { Form, type FormHandle, useField, useForm } from './form';
export {
  type AmountTransformer,
  decimalTransformer,
  integerTransformer,
  truncateDecimals,
} from './transformers';
export {
  useAmountInputTransformers,
  useCryptoAmountMaxDecimals,
  useFiatAmountMaxDecimals,
} from './useAmountInputTransformers';
export { yup } from './yup';
