import { StackActions, useNavigation } from '@react-navigation/native';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import {
  type CloseActionType,
  type NavigationTarget,
  ScreenHeader,
  useNavigateToInitialScreen,
} from '@velto-native/navigation';
import { DeviceAuthorizationStep, selectDeviceAuthorizationStep } from './authorizationSlice';
import { callOff } from './callOff';

type ConnectDeviceScreenHeaderProps = {
  onCancel?: () => void;
  shouldDisplayCancelButton?: boolean;
  /** Where to go instead of the screen that the flow was started from. */
  onCancelNavigationTarget?: NavigationTarget;
  closeActionType?: CloseActionType;
};

/** Leaves the flow that needs a device; a device that asks its user for something stops asking. */
export function ConnectDeviceScreenHeader({
  onCancel,
  shouldDisplayCancelButton = true,
  onCancelNavigationTarget: target,
  closeActionType = 'close',
}: ConnectDeviceScreenHeaderProps) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const navigateToInitialScreen = useNavigateToInitialScreen();
  const step = useSelector(selectDeviceAuthorizationStep);
  const cancel = () => {
    if (step !== DeviceAuthorizationStep.Idle) dispatch(callOff);
    if (target) navigation.dispatch(StackActions.popTo(target.name, target.params));
    else navigateToInitialScreen();
  };
  return (
    <ScreenHeader
      closeActionType={closeActionType}
      closeAction={onCancel ?? (closeActionType === 'close' ? cancel : undefined)}
      leftIcon={shouldDisplayCancelButton ? undefined : null}
    />
  );
}
