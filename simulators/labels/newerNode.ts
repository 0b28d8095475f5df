// The database misses some newer JavaScript in this Node.js: imported before it, this file fills the gaps.
import '@velto-common/velto-sync/database/newerJavaScript';
import { WebSocket } from 'ws';

if (!('WebSocket' in globalThis)) Object.assign(globalThis, { WebSocket });
