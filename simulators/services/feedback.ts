import type { Simulator } from '@velto-simulators/loopback';

/** Takes in what users say about the app, or refuses it. Mount it at "/services/data/velto". */
export function createFeedbackService({ print = false } = {}) {
  const received: { path: string; fields: Record<string, string> }[] = [];
  const service = {
    received,
    /** The status of its answers. */
    status: 200,
  };
  const simulator: Simulator = {
    http({ path, query }, response) {
      const status = /^\/(feedback|bugs)\//.test(path) ? service.status : 404;
      const fields = Object.fromEntries(query);
      if (status === 200) received.push({ path, fields });
      if (print) console.log('feedback', path, fields);
      response.writeHead(status, { 'access-control-allow-origin': '*' }).end();
    },
  };
  return Object.assign(service, { simulator });
}
