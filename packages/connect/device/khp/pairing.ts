import { KhpPairingMethod } from '@korvel/messages/khp';
import { sanitizeName } from '../../data/names';
import { connectSettings } from '../../data/settings';
import { TypedError } from '../../errors';
import type { Answer } from '../commands';
import type { Device } from '../Device';
import { getHandshakeCredentials, getKhpStateOrThrow, khpCall } from './calls';
import { getKhpCredentials, obtainKhpCredentials } from './credentials';
import { applySelectMethodResponse, selectMethod } from './pairingMethod';
import { waitForPairingTag } from './pairingTag';

async function khpPairingEnd(device: Device): Promise<Answer> {
  const answer = await khpCall(device, 'KhpEndRequest');
  getKhpStateOrThrow(device).setPhase('paired');
  return answer;
}

function requestPairing(device: Device): Promise<Answer> {
  const { hostName, appName } = connectSettings.get('khp') ?? {};
  return khpCall(device, 'KhpPairingRequest', {
    host_name: sanitizeName(hostName ?? '') ?? 'Unknown hostName',
    app_name: sanitizeName(appName ?? '') ?? 'Unknown appName',
  });
}

/** Makes the device trust this host, by way of the user, unless it does already. */
export async function khpPairing(device: Device): Promise<void> {
  const khp = getKhpStateOrThrow(device);
  const { pairingMethods } = getHandshakeCredentials(device);
  if (khp.isPaired && khp.pairingMethod !== KhpPairingMethod.SkipPairing) {
    // Asking for another credential is how the user gets to agree to this connection.
    if (!khp.isAutoconnectPaired) await getKhpCredentials(device);
    await khpPairingEnd(device);
    return;
  }
  // Before the user is asked anything on the device.
  const [method] = pairingMethods;
  if (method === undefined) throw TypedError('Device_KhpPairingMethodsException');
  await requestPairing(device);
  const answer = await selectMethod(device, method);
  if (answer.type === 'KhpEndResponse') {
    if (method !== KhpPairingMethod.SkipPairing)
      throw TypedError('Device_KhpPairingMethodsException');
    khp.setIsPaired(true);
    khp.setPhase('paired');
    return;
  }
  await applySelectMethodResponse(device, answer);
  await waitForPairingTag(device);
  await obtainKhpCredentials(device);
  khp.setIsPaired(true);
  await khpPairingEnd(device);
}
