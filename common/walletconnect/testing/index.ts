// The library behind the sessions, for tests that end the app and start it anew.
export { getKit, stopKit } from '../kit/kit';
