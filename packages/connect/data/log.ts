/** Writes for one part of the library, whose name goes before each line. */
export type Logger = Record<'debug' | 'info' | 'warn' | 'error', (...args: unknown[]) => void>;
export type CreateLogger = (prefix: string) => Logger;
export type LogEntry = {
  prefix: string;
  level: keyof Logger;
  timestamp: number;
  message: unknown[];
};
export type LogWriter = { add: (entry: LogEntry) => void };

const noop = () => {};
export const noopCreateLogger: CreateLogger = () => ({
  debug: noop,
  info: noop,
  warn: noop,
  error: noop,
});

const DEVICE_STYLE = 'color: #bada55; background: #000;';
const CORE_STYLE = 'color: #f4a744; background: #000;';
const CONNECT_STYLE = 'color: #20abd8; background: #000;';
const STYLES: Record<string, string> = {
  '@korvel/connect': CONNECT_STYLE,
  '@korvel/connect-web': CONNECT_STYLE,
  '@korvel/connect-webextension': CONNECT_STYLE,
  IFrame: CORE_STYLE,
  Core: CORE_STYLE,
  DeviceList: DEVICE_STYLE,
  Device: DEVICE_STYLE,
  DeviceCommands: DEVICE_STYLE,
  '@korvel/transport': DEVICE_STYLE,
};

const MAX_ENTRIES = 100;

/** Keeps the last entries of every logger, and shows those of enabled ones on the console. */
export class LogsManager {
  private readonly entries: LogEntry[] = [];
  private readonly enabled = new Set<string>();
  private writer: LogWriter | undefined;

  constructor(private readonly styles: Record<string, string>) {}

  initLog(prefix: string, isEnabled = false): Logger {
    if (isEnabled) this.enabled.add(prefix);
    const write =
      (level: keyof Logger) =>
      (...message: unknown[]) =>
        this.write({ prefix, level, message, timestamp: Date.now() });
    return {
      debug: write('debug'),
      info: write('info'),
      warn: write('warn'),
      error: write('error'),
    };
  }

  setLogWriter(writer: LogWriter | undefined): void {
    this.writer = writer;
  }

  enableLog(isEnabled: boolean): void {
    for (const prefix of Object.keys(this.styles)) this.enableLogByPrefix(prefix, isEnabled);
  }

  enableLogByPrefix(prefix: string, isEnabled: boolean): void {
    if (isEnabled) this.enabled.add(prefix);
    else this.enabled.delete(prefix);
  }

  getLog(): LogEntry[] {
    return [...this.entries];
  }

  private write(entry: LogEntry): void {
    this.entries.push(entry);
    if (this.entries.length > MAX_ENTRIES) this.entries.shift();
    this.writer?.add(entry);
    if (this.enabled.has(entry.prefix))
      console[entry.level](`%c${entry.prefix}`, this.styles[entry.prefix] ?? '', ...entry.message);
  }
}

const manager = new LogsManager(STYLES);
export const initLog = manager.initLog.bind(manager);
export const setLogWriter = manager.setLogWriter.bind(manager);
export const enableLog = manager.enableLog.bind(manager);
export const enableLogByPrefix = manager.enableLogByPrefix.bind(manager);
export const getLog = manager.getLog.bind(manager);
