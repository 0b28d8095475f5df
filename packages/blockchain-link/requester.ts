import { TypedEmitter } from '@korvel/utils';

/** A backend that is asked over HTTP: it has no connection that could be lost, only one that is given up. */
export class Requester extends TypedEmitter<{ disconnected: undefined }> {
  private isOpen = true;

  isConnected(): boolean {
    return this.isOpen;
  }

  disconnect(): void {
    if (!this.isOpen) return;
    this.isOpen = false;
    this.emit('disconnected');
  }

  dispose(): void {
    this.removeAllListeners();
    this.disconnect();
  }
}
