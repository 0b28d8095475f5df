import type { Simulator } from '@velto-simulators/loopback';
import { signText } from './signing';

/** The published message configuration. `publish` signs a new one, `answer` gives any text. */
export function createMessageConfigService() {
  let text = signText(JSON.stringify({ version: 1, sequence: 1, messages: [], experiments: [] }));
  let sequence = 1;
  const simulator: Simulator = {
    http: (_, response) => {
      response
        .writeHead(text ? 200 : 503, {
          'content-type': 'text/plain',
          'access-control-allow-origin': '*',
        })
        .end(text);
    },
  };
  return {
    simulator,
    publish(config: { messages?: unknown[]; experiments?: unknown[]; sequence?: number }) {
      sequence = config.sequence ?? sequence + 1;
      text = signText(
        JSON.stringify({ version: 1, messages: [], experiments: [], ...config, sequence }),
      );
      return text;
    },
    answer(other: string) {
      text = other;
    },
  };
}
