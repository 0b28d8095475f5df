// What the device library tells while a call runs, and what of it the store keeps.
import {
  UI_EVENTS,
  UI_REQUESTS,
  type UiEventMessage,
  type UiRequestMessage,
} from '@korvel/connect';
import { deviceActions } from '@velto-common/device';
import { createSecretThunk } from '@velto-common/redux-utils';

type UiMessage = UiEventMessage | UiRequestMessage;

/** The event itself becomes an action: the command need not carry it once more. */
export const defaultKorvelUIEventHandlerThunk = createSecretThunk(
  '@common/wallet-core/uiEvent/defaultKorvelUIEventHandler',
  ({ type }: UiMessage) => ({ type }),
  (event, { dispatch, extra }) => {
    if (event.type === UI_EVENTS.FIRMWARE_DOWNLOADED) return;
    dispatch(event);
    if (event.type === UI_REQUESTS.REQUEST_PIN || event.type === UI_EVENTS.PIN_INVALID) {
      const { device, type = event.type } = event.payload as {
        device: { path: string };
        type?: string;
      };
      dispatch(
        deviceActions.addButtonRequest({ path: device.path, buttonRequest: { code: type } }),
      );
    }
    if (event.type === UI_EVENTS.BUTTON_REQUEST) {
      const { device, ...buttonRequest } = event.payload;
      dispatch(deviceActions.addButtonRequest({ path: device.path, buttonRequest }));
    }
    extra.services.connectInitUIEventHooks[event.type]?.();
  },
);
