import { connect } from 'node:net';
import { connect as connectEncrypted } from 'node:tls';
import { createByteStreams } from '../electrum/socketStreams';

/** Plain and encrypted connections of Node.js, as a phone has its own. */
export const openNodeStream = createByteStreams({ connect, connectEncrypted });
