// Forms build their schemas through the kit, so that its messages hold for all of them.
export { useFormContext, useFormState, useWatch } from 'react-hook-form';
export { AddressField } from './AddressField';
export type { DoubleViewName } from './AnimatedDoubleView';
export { type AmountInputRenderArguments, BaseAmountInputs } from './amountInputs';
export { ClipboardCopyMenu, CopyButton, useCopyToClipboard } from './clipboard';
export {
  FormSubmitButton,
  SecureTextInputField,
  SelectField,
  TextInputField,
  type TextInputFieldProps,
} from './fields';
export { Form, type FormHandle, useField, useForm } from './form';
export {
  type AmountTransformer,
  decimalTransformer,
  getDecimalSeparator,
  integerTransformer,
  isRefused,
  truncateDecimals,
} from './transformers';
export { useAmountInputTransformers } from './useAmountInputTransformers';
export { yup } from './yup';
