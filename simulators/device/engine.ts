// The engine serves one host: it takes a request, checks it, lets its family of messages work on it, and answers.
import type { MessageRecord } from '@korvel/messages';
import { bitcoin } from './bitcoin';
import { Call, type Handler, type Handlers, Interrupted } from './call';
import { cardano } from './cardano';
import { ethereum } from './ethereum';
import { evolu } from './evolu';
import { Failure, Unplugged } from './failure';
import type { Host, Request } from './host';
import { identity } from './identity';
import { management } from './management';
import { bootloader } from './management/bootloader';
import { monero } from './monero';
import { nostr } from './nostr';
import { checkMessage } from './requests';
import { ripple } from './ripple';
import type { Runtime, WalletSession } from './runtime';
import { solana } from './solana';
import { stellar } from './stellar';
import { tezos } from './tezos';
import { tron } from './tron';

/** A family of messages is a folder with its handlers; a new one is added here. */
const FAMILIES: Handlers = {
  ...management,
  ...identity,
  ...bitcoin,
  ...ethereum,
  ...cardano,
  ...monero,
  ...ripple,
  ...solana,
  ...stellar,
  ...tezos,
  ...tron,
  ...nostr,
  ...evolu,
};

async function handle(call: Call, { type, message }: Request) {
  const usual = call.state.isInBootloader ? bootloader : FAMILIES;
  const handlers = call.host.handlers?.(usual) ?? usual;
  const handler = handlers[type as keyof Handlers] as Handler<'Success'> | undefined;
  if (!handler || !Object.hasOwn(handlers, type))
    throw new Failure('Failure_UnexpectedMessage', `Unexpected message: ${type}`);
  if (call.device.guarded.has(type)) await call.wallet();
  return handler(call, checkMessage(type as 'Success', message));
}

function tell(device: Runtime, host: Host, type: string, message: MessageRecord) {
  const told = device.lies.apply(type, message);
  if (told) host.answer(type, told);
}

/** Answers one request, whatever becomes of it. */
export async function serve(
  device: Runtime,
  host: Host,
  request: Request,
  session: WalletSession,
): Promise<void> {
  try {
    if (device.isServingAnother(host)) throw new Failure('Failure_Busy', 'Another host is served');
    device.servedHost = host;
    await host.inbox.pause(device.getPause('begin', request.type));
    const [type, message] = await handle(new Call(device, host, session), request);
    await host.inbox.pause(device.getPause('answer', request.type));
    tell(device, host, type, message);
  } catch (error) {
    if (error instanceof Interrupted) return;
    if (error instanceof Unplugged) throw error;
    if (!(error instanceof Failure)) console.error(error);
    const { code, message } =
      error instanceof Failure
        ? error
        : { code: 'Failure_FirmwareError', message: 'The firmware made a mistake' };
    tell(device, host, 'Failure', { code, message });
  } finally {
    if (device.servedHost === host) device.servedHost = undefined;
  }
}
