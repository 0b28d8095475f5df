// What the forms share whose coins leave an account of the user's.
export { isMoreThan, SendAmountField } from './SendAmountField';
export { SendFees } from './SendFees';
export { useSendFees } from './useSendFees';
export { type SendSide, useSendSide } from './useSendSide';
