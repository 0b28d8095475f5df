// Node.js has a module of this name, too: phones take the package.
import { toASCII } from 'punycode';

type Url = typeof URL;

/** Hosts of apps' own schemes are no names in the net, and stay as they are written. */
const IN_THE_NET = ['http:', 'https:', 'ws:', 'wss:'];

/** Characters that no screen shows. */
const UNSEEN = /\u00ad|[\u200b-\u200d]|\u2060|[\ufe00-\ufe0f]|\ufeff/g;

const writeHost = (host: string) =>
  toASCII(host.normalize('NFKC').replace(UNSEEN, '').toLowerCase());

/**
 * The phone's own addresses leave hosts as they were typed. Two spellings of one host would be two sites
 * then, and a name in Cyrillic letters would look like the one that it imitates.
 */
export const completeUrl = (PhoneUrl: Url): Url =>
  class extends PhoneUrl {
    constructor(...address: ConstructorParameters<Url>) {
      super(...address);
      if (!IN_THE_NET.includes(this.protocol)) return;
      const host = writeHost(this.hostname);
      if (host === this.hostname) return;
      this.hostname = host;
      // Some letters stand for several, a slash among them.
      if (this.hostname !== host) throw new TypeError('Invalid URL');
    }
  };
