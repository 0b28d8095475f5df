/** What every request of the app says of itself. A browser names itself instead. */
export const requestInit = { headers: { 'User-Agent': 'Korvel Velto' } };

export function fetchUrl(url: string, init: RequestInit = {}): Promise<Response> {
  const headers = new Headers(requestInit.headers);
  new Headers(init.headers).forEach((value, name) => {
    headers.set(name, value);
  });
  return fetch(url, { ...requestInit, ...init, headers });
}
