import { createMiddleware } from '@velto-common/redux-utils';
import { connectPopupActions } from '../state/slice';
import { getPermissionDeferred } from './deferreds';
import { cancelRun, restartRun } from './run';
import { tellWatchers } from './waitForState';

const { approvePermissions, rejectPermissions, switchDevice, clearCall } = connectPopupActions;

/** Tells the running call what the user has decided. */
export const connectPopupMiddleware = createMiddleware((action, { getState, next }) => {
  const result = next(action);
  if (approvePermissions.match(action)) getPermissionDeferred().resolve();
  else if (switchDevice.match(action)) restartRun();
  else if (rejectPermissions.match(action) || clearCall.match(action)) cancelRun();
  tellWatchers(getState);
  return result;
});
