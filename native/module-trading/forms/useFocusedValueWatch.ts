import { injectDispatch, useServices } from '@velto-common/redux-utils';
import { tradingActions } from '@velto-common/trading';
import { useWatch } from '@velto-native/forms';
import { useDebouncedValue } from '@velto-native/hooks';
import { useEffect } from 'react';
import type { Control, Path } from 'react-hook-form';
import type { emptyFields } from './formFields';

/** Moving from one amount to the other doesn't count as a pause in typing. */
export function useFocusedValueWatch<Values extends typeof emptyFields>(
  control: Control<Values, object, Values>,
): boolean {
  const { dispatch } = useServices(injectDispatch);
  const focusedValue = useWatch({ control, name: 'focusedValue' as Path<Values> });
  const isActive = useDebouncedValue(!!focusedValue);
  useEffect(() => {
    dispatch(tradingActions.setIsAmountInputActive(isActive));
    return () => void dispatch(tradingActions.setIsAmountInputActive(false));
  }, [dispatch, isActive]);
  return isActive;
}
