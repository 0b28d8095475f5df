import { AppState, type AppStateStatus, Platform } from 'react-native';

const KNOWN: readonly string[] = ['active', 'background', 'inactive', 'unknown', 'extension'];

/** Tells the state of the app now, if the phone knows it, and then every change in its order. */
export function followAppState(tell: (state: AppStateStatus) => void): () => void {
  if (KNOWN.includes(AppState.currentState)) tell(AppState.currentState);
  const subscriptions = [AppState.addEventListener('change', tell)];
  // Android says nothing of an app that shows among the others, but that it has lost the focus.
  if (Platform.OS === 'android')
    subscriptions.push(
      AppState.addEventListener('blur', () => tell('inactive')),
      AppState.addEventListener('focus', () => tell('active')),
    );
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}
