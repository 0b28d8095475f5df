import { protobufManager } from '@korvel/messages';
import { hexToBytes } from '@korvel/utils';
import { seededRandom } from '@korvel/utils/testing';
import { describe, expect, it, vi } from 'vitest';
import {
  buildMessage,
  type ChunkReader,
  createChunks,
  receive,
  receiveAndParse,
  sendChunks,
} from './framing';
import { khp } from './khp/codec';
import { parseKhpMessage, receiveExpectedMessage } from './khp/exchange';
import { v2, writeFrame } from './khp/frames';
import { KhpState } from './khp/state';
import { v1 } from './protocols';
import { error, success, TRANSPORT_ERROR } from './results';
import { cutIntoPackets } from './usb/packets';

const readerOf = (chunks: Uint8Array[]): ChunkReader => {
  const rest = [...chunks];
  return async () => {
    const chunk = rest.shift();
    return chunk ? success(chunk) : error({ code: TRANSPORT_ERROR.DEVICE_NOT_FOUND });
  };
};
const frame = (length: number, messageType = 7) =>
  v1.encode(
    Uint8Array.from({ length }, (_, index) => index),
    { messageType },
  );
const cut = (framed: Uint8Array, size: number) =>
  createChunks(framed, v1.getHeaders(framed)[1], size);

describe('chunks', () => {
  it.each([
    ['exactly one', 56, 64, [64]],
    ['one byte more', 57, 64, [64, 64]],
    ['a short one', 1, 64, [64]],
    ['a link that cuts by itself', 300, 0, [308]],
  ])('%s', (_, length, size, sizes) => {
    expect(cut(frame(length), size).map((chunk) => chunk.length)).toEqual(sizes);
  });

  it('begin with the continuation header, and end with zeros', () => {
    const [, second] = cut(frame(57), 64);
    expect([...second!.subarray(0, 4)]).toEqual([0x6b, 56, 0, 0]);
    expect(cutIntoPackets(frame(57))).toHaveLength(128);
  });

  it('stop at the first that fails', async () => {
    const writer = vi.fn(async () =>
      writer.mock.calls.length === 2 ? error({ code: 'broken' }) : success(undefined),
    );
    expect(await sendChunks(cut(frame(500), 64), writer)).toMatchObject({ success: false });
    expect(writer).toHaveBeenCalledTimes(2);
  });

  it.each([0, 1, 56, 57, 200, 5000])('bring %i bytes back', async (length) => {
    const message = await receive(readerOf(cut(frame(length), 64)), v1);
    expect(message).toMatchObject({ success: true, payload: { messageType: 7, length } });
    if (message.success) expect(message.payload.payload).toEqual(frame(length).subarray(8));
  });

  it('start again when the device does, and refuse what belongs elsewhere', async () => {
    const [first, second, third] = cut(frame(150), 64) as [Uint8Array, Uint8Array, Uint8Array];
    const again = await receive(readerOf([first, second, first, second, third]), v1);
    expect(again).toMatchObject({ payload: { payload: frame(150).subarray(8) } });
    const foreign = await receive(readerOf([first, Uint8Array.of(0x3f, 1)]), v1);
    expect(foreign).toEqual({
      success: false,
      error: { code: TRANSPORT_ERROR.PROTOCOL_MALFORMED, message: 'Unexpected chunkHeader 3f' },
    });
  });

  it('make no room for a message that cannot be', async () => {
    const huge = hexToBytes('4b560007ffffffff');
    expect(await receive(readerOf([huge]), v1)).toMatchObject({
      error: { code: TRANSPORT_ERROR.PROTOCOL_MALFORMED },
    });
  });
});

it('warns of a message that old devices cannot take, but for firmware', () => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  const build = (name: string, data: object) =>
    buildMessage({ name, data: { ...data }, protocol: v1 });
  // Two bytes for the field and its length, one more for a length of this size.
  build('Ping', { message: 'x'.repeat(8192 - 3) });
  build('FirmwareUpload', { payload: new Uint8Array(10_000) });
  expect(log).not.toHaveBeenCalled();
  expect(build('Ping', { message: 'x'.repeat(8192 - 2) })).toHaveLength(8 + 8193);
  expect(log).toHaveBeenCalledWith('Message size exceeds 8192 bytes: Ping 8193');
  log.mockRestore();
});

it('takes any bytes from the link: a message or a failure comes out', async () => {
  const random = seededRandom(3);
  const below = (limit: number) => Math.floor(random() * limit);
  const state = new KhpState();
  state.setExpectedResponses([2, 3, 4]);
  const starts = [
    [0x4b, 0x56, 0, 3, 0, 0],
    [0x4b, 0x56],
    [2, 0, 0xff, 0xff, 0],
    [6, 0, 0xff, 0xff],
    [],
  ];
  for (let round = 0; round < 30_000; round++) {
    const start = starts[round % starts.length]!;
    const chunks = Array.from({ length: 1 + below(4) }, (_, index) => {
      const chunk = Uint8Array.from({ length: below(65) }, () => below(256));
      if (index === 0) chunk.set(start.slice(0, chunk.length));
      else if (chunk.length) chunk[0] = below(2) ? 0x6b : 0x80;
      return chunk;
    });
    const plain = await receiveAndParse(readerOf(chunks), v1).catch((cause) => cause);
    if (plain instanceof Error)
      expect(plain.message).toMatch(/^(MessageType with ID|malformed|Schema)/);
    const khp = await receiveExpectedMessage(readerOf(chunks), state);
    expect(typeof khp.success).toBe('boolean');
  }
});

it('takes any frame with a right checksum: a message or an error comes out', async () => {
  const random = seededRandom(5);
  const below = (limit: number) => Math.floor(random() * limit);
  const decode = async (state: KhpState) => {
    const [controlByte] = state.expectedResponses as [number];
    const payload = Uint8Array.from({ length: below(80) }, () => below(256));
    // Half of the time what the state waits for, so that its inner readers are reached.
    if (state.channelNonce && below(2)) payload.set(state.channelNonce.subarray(0, payload.length));
    const bits = { sequenceBit: state.recvBit, expectedBit: 1 } as const;
    const bytes = writeFrame({ controlByte, ...bits, channel: state.channel }, payload);
    const received = await receive(readerOf([bytes]), v2);
    if (received.success) parseKhpMessage({ decoded: received.payload, khpState: state });
  };
  const encode = (messageName: string, khpState: KhpState) =>
    khp.encode({ messageName, data: {}, khpState, protobufEncoder: protobufManager.encode });
  let opened = 0;
  for (let round = 0; round < 40_000; round++) {
    const state = new KhpState();
    encode('KhpCreateChannelRequest', state);
    await decode(state).catch((cause) => expect(cause).toBeInstanceOf(Error));
    if (!state.noise || ++opened > 200) continue;
    encode('KhpHandshakeInitRequest', state);
    await expect(decode(state)).rejects.toBeInstanceOf(Error);
  }
  expect(opened).toBeGreaterThan(200);
});
