// This small host sits at the other end of a cable, for proofs of the device alone.
import type { MessageRecord } from '@korvel/messages';
import type { SimulatedDevice } from './device';
import { Assembler, cutIntoChunks } from './framing';
import { readV1, writeV1 } from './v1';

export function plugIntoHost(device: SimulatedDevice) {
  const cable = device.plugIn();
  const send = async (type: string, message: MessageRecord = {}) => {
    for (const chunk of cutIntoChunks(writeV1(type, message), cable.chunkSize))
      await cable.write(chunk);
  };
  const receive = async () => {
    const assembler = new Assembler();
    for (;;) {
      const frame = assembler.add(await cable.read());
      if (frame) return readV1(frame);
    }
  };
  return {
    cable,
    send,
    receive,
    /** Gives the answer after all buttons. */
    async call(type: string, message?: MessageRecord) {
      await send(type, message);
      for (;;) {
        const answer = await receive();
        if (answer.type !== 'ButtonRequest') return answer;
        await send('ButtonAck');
      }
    },
  };
}
