// The maker's host of synced labels is a relay that can't read them, with the quota manager beside it.
//
//   const labels = createLabelsHost();
//   loopback.mount('/labels', labels);          // relay at /labels/evolu/, quota manager at /labels/quota-manager/
//   labels.relay.isDown = true; labels.relay.restart(); labels.relay.will('stall');
//   labels.quotaManager.will('add', 'err'); labels.quotaManager.budget = 0; labels.quotaManager.requests
//
// A relay of the user's own asks no quota manager: `loopback.mount('/own-relay', createRelay())`.
import type { Simulator } from '@velto-simulators/loopback';
import { createQuotaManager } from './quotaManager';
import { createRelay } from './relay';

export { createRelay };

export function createLabelsHost() {
  const quotaManager = createQuotaManager();
  const relay = createRelay({
    isWithinQuota: (ownerId, bytes) => bytes <= (quotaManager.owners.get(ownerId) ?? 0),
  });
  const simulator: Simulator = { http: quotaManager.http, socket: relay.socket };
  return Object.assign({ relay, quotaManager }, simulator);
}
