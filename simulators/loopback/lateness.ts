import type { ServerResponse } from 'node:http';
import type { WebSocket } from 'ws';

/** Tells how many milliseconds a message to or from the server at this path takes. Each message asks anew. */
export type GetDelay = (path: string, way: 'there' | 'back') => number;

/** Messages leave one after the other, each with a delay of its own. */
class Line {
  private readonly held: (() => void)[] = [];
  private free = 0;

  constructor(private readonly busyLines: Set<Line>) {}

  pass(delay: number, leave: () => void): void {
    if (delay <= 0 && !this.held.length) {
      leave();
      return;
    }
    this.free = Math.max(this.free, Date.now() + delay);
    this.held.push(leave);
    this.busyLines.add(this);
    setTimeout(() => this.letGo(1), this.free - Date.now());
  }

  letGo(count: number): void {
    for (const leave of this.held.splice(0, count)) leave();
    if (this.held.length) return;
    this.free = 0;
    this.busyLines.delete(this);
  }
}

/** The way between an app and its servers, on which all is late that a test wants to be late. */
export class Lateness {
  private getDelay?: GetDelay;
  private readonly busyLines = new Set<Line>();

  /** Without delays, whatever is still on its way arrives now. */
  set(getDelay?: GetDelay): void {
    this.getDelay = getDelay;
    if (!getDelay) for (const line of this.busyLines) line.letGo(Number.POSITIVE_INFINITY);
  }

  /** Waits until the request is there. Its answer is then late by itself. */
  async carryRequest(path: string, response: ServerResponse): Promise<void> {
    const line = new Line(this.busyLines);
    const end = response.end.bind(response) as (...answer: unknown[]) => ServerResponse;
    response.end = (...answer: unknown[]) => {
      line.pass(this.getDelay?.(path, 'back') ?? 0, () => end(...answer));
      return response;
    };
    await new Promise<void>((arrive) => line.pass(this.getDelay?.(path, 'there') ?? 0, arrive));
  }

  /** What was sent before a socket's end still arrives. */
  carrySocket(path: string, socket: WebSocket): void {
    const [there, back] = [new Line(this.busyLines), new Line(this.busyLines)];
    const send = socket.send.bind(socket) as (...message: unknown[]) => void;
    socket.send = (...message: unknown[]) =>
      back.pass(this.getDelay?.(path, 'back') ?? 0, () => send(...message));
    const emit = socket.emit.bind(socket);
    socket.emit = (event: string, ...values: unknown[]) => {
      if (event !== 'message') return emit(event, ...values);
      there.pass(this.getDelay?.(path, 'there') ?? 0, () => emit(event, ...values));
      return true;
    };
  }
}
