// Coinjoins are signed without a question each: the user agrees once, to a number of them.
import type { Handlers } from '../call';
import { ensure, Failure } from '../failure';
import { checkPath, findCoin } from './paths';

const MAX_ROUNDS = 500;

export const coinjoin: Handlers = {
  async AuthorizeCoinJoin(call, { address_n: path = [], coin_name, script_type, ...request }) {
    const coin = findCoin(call, coin_name);
    const rounds = Number(request.max_rounds);
    ensure(rounds >= 1 && rounds <= MAX_ROUNDS, 'Invalid number of rounds');
    await call.wallet();
    await checkPath(call, coin, path, script_type);
    await call.confirm({
      name: 'coinjoin_coordinator',
      title: 'Authorize coinjoins?',
      lines: [
        { label: 'Coordinator', text: request.coordinator },
        { label: 'At most', text: `${rounds} rounds` },
        { label: 'Mining fee per vB, at most', text: `${request.max_fee_per_kvbyte / 1000} sat` },
      ],
      yes: 'Authorize',
    });
    call.session.coinjoinRounds = rounds;
    return call.success('Coinjoin authorized');
  },

  async UseAuthorization(call) {
    if (!call.session.coinjoinRounds)
      throw new Failure('Failure_ProcessError', 'No preauthorized operation');
    call.session.isPreauthorized = true;
    return ['AuthorizationReady', {}];
  },

  async CancelAuthorization(call) {
    call.session.coinjoinRounds = undefined;
    return call.success('Authorization cancelled');
  },
};
