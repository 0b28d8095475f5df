import { injectDispatch, useServices } from '@velto-common/redux-utils';
import { tradingActions } from '@velto-common/trading';
import { type FormHandle, useWatch } from '@velto-native/forms';
import { useDebouncedValue } from '@velto-native/hooks';
import { useEffect } from 'react';

/** Whether an amount is being typed. Moving from one to the other doesn't count as a pause. */
export function useFocusedValueWatch(control: FormHandle['control']): boolean {
  const { dispatch } = useServices(injectDispatch);
  const focusedValue = useWatch({ control, name: 'focusedValue' });
  const isActive = useDebouncedValue(!!focusedValue);
  useEffect(() => {
    dispatch(tradingActions.setIsAmountInputActive(isActive));
    return () => void dispatch(tradingActions.setIsAmountInputActive(false));
  }, [dispatch, isActive]);
  return isActive;
}
