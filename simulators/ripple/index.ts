// This is the websocket of XRP Ledger servers, over the ledgers of `simulators/chains`.
//
//   const ripple = createRipple({ chains });
//   loopback.mount('/ripple', ripple);                // clients connect to /ripple/xrp and /ripple/txrp
//   ripple.will('account_info', 'err'); ripple.restart(); ripple.isDown = true;
import type { Chains } from '@velto-simulators/chains';
import { createSocketServer } from '@velto-simulators/loopback';
import { Session } from './session';

export const createRipple = ({ chains }: { chains: Chains }) =>
  createSocketServer(
    (socket, path, misdeeds) => new Session(socket, chains.ripple(path.slice(1)), misdeeds),
  );
