// The forms of sales and swaps share these parts.
export { isMoreThan, SendAmountField } from './SendAmountField';
export { SendFees } from './SendFees';
export { useSendFees } from './useSendFees';
export { type SendSide, useSendSide } from './useSendSide';
