import type { ConnectResponse } from '@korvel/connect';
import type { ConnectPopupAddress } from '../state/activeCall';
import type { CallPayload } from '../state/callSource';
import { connectPopupActions } from '../state/slice';
import { CommonPopupFlow } from './CommonPopupFlow';
import { sendForeign } from './sending';

export class RequestLogin extends CommonPopupFlow {
  override async preCall(): Promise<CallPayload> {
    return { ...this.payload, origin: this.source.origin };
  }
}

/** Hands bytes to the network that the other app has signed before. */
export class PushTransaction extends CommonPopupFlow {
  override run(): Promise<ConnectResponse> {
    return sendForeign(this.tools, this.payload, this.purpose);
  }
}

const readBundle = ({ bundle }: CallPayload): CallPayload[] | undefined =>
  Array.isArray(bundle) ? bundle : undefined;

const hide = (request: CallPayload): CallPayload => ({ ...request, showOnKorvel: false });

/** What an address or key is called in the answer of its method. */
export const readExported = (item: unknown): string => {
  const { address, displayablePublicKey } = item as Record<string, string | undefined>;
  return (address ?? displayablePublicKey) || '';
};

/** Addresses and public keys: the user may check each on the device, and then hands them out. */
export class AddressConfirmationFlow extends CommonPopupFlow {
  override async preCall(): Promise<CallPayload> {
    const bundle = readBundle(this.payload);
    return bundle ? { ...this.payload, bundle: bundle.map(hide) } : hide(this.payload);
  }

  override async postCall(response: ConnectResponse): Promise<boolean> {
    if (!response.success) return false;
    const bundle = readBundle(this.payload);
    const addresses = [response.payload].flat().map(
      (item, place): ConnectPopupAddress => ({
        address: readExported(item),
        validated: 'not-started',
        loading: false,
        validatePayload: bundle?.[place] ?? this.payload,
      }),
    );
    const tell = (exported: boolean) =>
      this.dispatch(connectPopupActions.confirmAddresses({ addresses, exported }));
    // A public key tells all addresses at once: that is no small thing to hand out unasked.
    if (this.isSilent && this.method.endsWith('Address')) return true;
    tell(false);
    await this.waitForUser();
    tell(true);
    return true;
  }
}
