import 'expo';
import { TextInput } from 'react-native';

// The sheets' text fields ask for it, and the browser's version of the controls lacks it.
const { State } = TextInput as unknown as { State: Record<string, unknown> };
State.currentlyFocusedInput ??= State.currentlyFocusedField;

// What several parts of the app share, of those that are loaded on demand, comes with the first of them.
type Load = (path: string) => Promise<void>;
const loader = globalThis as { __loadBundleAsync?: Load };
const load = loader.__loadBundleAsync;
const shared = document.querySelector<HTMLLinkElement>('link[rel=prefetch]')?.href;
if (load && shared)
  loader.__loadBundleAsync = async (path) => {
    await load(shared);
    await load(path);
  };
