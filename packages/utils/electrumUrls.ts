export type ElectrumUrl = { host: string; port: number; protocol: string };

// A name, an IPv4 address or an IPv6 address in brackets; then port and protocol.
const ELECTRUM_URL = /^(?:electrum:\/\/)?([a-z0-9.-]+|\[[0-9a-f:.]+\]):(\d{1,5}):([a-z])$/i;

/** "electrum.example:50002:s": the letter "t" stands for plain TCP, any other for TLS. */
export function parseElectrumUrl(text: string): ElectrumUrl | undefined {
  const [, host, portText, protocol] = ELECTRUM_URL.exec(text.trim()) ?? [];
  const port = Number(portText);
  if (!host || !protocol || port < 1 || port > 65535) return undefined;
  return { host: host.replace(/^\[|\]$/g, ''), port, protocol: protocol.toLowerCase() };
}
