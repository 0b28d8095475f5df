import type { Simulator } from '@velto-simulators/loopback';

/** The log endpoint: keeps what was reported, to look at or to print. */
export function createLogService({ print = false } = {}) {
  const reports: { path: string; query: URLSearchParams }[] = [];
  const simulator: Simulator = {
    http: ({ method, path, query }, response) => {
      reports.push({ path, query });
      if (print) console.log(`${method} ${path}?${query}`);
      response.writeHead(200, { 'access-control-allow-origin': '*' }).end();
    },
  };
  return { simulator, reports };
}
