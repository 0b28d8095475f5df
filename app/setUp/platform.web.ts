import { TextInput } from 'react-native';

// The sheets' text fields ask for it, and the browser's version of the controls lacks it.
const { State } = TextInput as unknown as { State: Record<string, unknown> };
State.currentlyFocusedInput ??= State.currentlyFocusedField;
