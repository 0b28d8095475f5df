const userAgent = () => globalThis.navigator?.userAgent ?? '';

// Order matters: Edge and Opera also call themselves Chrome, and Chrome calls itself Safari.
const BROWSERS: [name: string, version: RegExp][] = [
  ['firefox', /Firefox\/([\d.]+)/],
  ['edge', /Edg\/([\d.]+)/],
  ['opera', /OPR\/([\d.]+)/],
  ['chromium', /Chromium\/([\d.]+)/],
  ['chrome', /Chrome\/([\d.]+)/],
  ['safari', /Version\/([\d.]+).*Safari/],
];

const SYSTEMS: [name: string, version: RegExp][] = [
  ['android', /Android ([\d.]+)/],
  ['ios', /(?:iPhone|CPU) OS ([\d_]+)/],
  ['macos', /Mac OS X ([\d_.]+)/],
  ['windows', /Windows NT ([\d.]+)/],
  ['chromeos', /CrOS \S+ ([\d.]+)/],
  ['linux', /Linux()/],
];

function recognise(table: [string, RegExp][], text: string): [name: string, version: string] {
  for (const [name, pattern] of table) {
    const match = pattern.exec(text);
    if (match) return [name, (match[1] ?? '').replaceAll('_', '.')];
  }
  return ['', ''];
}

export const getBrowserName = (): string => recognise(BROWSERS, userAgent())[0];
export const getBrowserVersion = (): string => recognise(BROWSERS, userAgent())[1];

/** The system below the browser. */
export const readSystem = (agent = userAgent()) => recognise(SYSTEMS, agent);
