// The catalogue of events that every front end reports alike: all exports are definitions, or
// values that callers need to build a payload.
export * from './appEvents';
export * from './earnEvents';
export { EventType } from './eventTypes';
export * from './walletEvents';
