// What the database misses in this Node.js: imported before it, this fills the gaps.
import '@velto-common/velto-sync/database/newerJavaScript';
import { WebSocket } from 'ws';

if (!('WebSocket' in globalThis)) Object.assign(globalThis, { WebSocket });
