import { settings } from '@korvel/settings';
import { readSystem } from './browser';
import { VERSION } from './version';

/** What only the phone's own libraries can tell; the app hands it in at its start. */
export type PhoneFacts = {
  osVersion: string;
  userAgent: string;
  getWindowSize: () => { width: number; height: number };
};

let phone: PhoneFacts | undefined;

export function providePhoneFacts(facts: PhoneFacts): void {
  phone = facts;
}

// The bundler writes the platform in; outside of a bundle the code runs as in a browser.
const platform = process.env.EXPO_OS ?? 'web';

export const getVeltoVersion = (): string => VERSION;

/** Nothing in debug builds. */
export const getCommitHash = (): string | undefined => settings.commitHash || undefined;

/** A release that is signed for distribution: it talks to production services. */
export const isCodesignBuild = (): boolean => settings.buildKind === 'production';
export const isDevEnv = (): boolean => settings.buildKind === 'debug';

export const isAndroid = (): boolean => platform === 'android';
export const isWeb = (): boolean => platform === 'web';
export const isDesktop = (): boolean => false;
/** This is the phone app, also where its screens run in a browser. */
export const isNative = (): boolean => true;
export const getEnvironment = (): 'mobile' | 'desktop' | 'web' => 'mobile';

/** "android" or "ios"; in a browser the system below it. */
export const getOsName = (): string => (isWeb() ? readSystem()[0] : platform);
export const getOsVersion = async (): Promise<string> => phone?.osVersion ?? readSystem()[1];
export const getUserAgent = (): string => phone?.userAgent ?? globalThis.navigator?.userAgent ?? '';

export const getWindowWidth = (): number =>
  phone?.getWindowSize().width ?? globalThis.innerWidth ?? 0;
export const getWindowHeight = (): number =>
  phone?.getWindowSize().height ?? globalThis.innerHeight ?? 0;
