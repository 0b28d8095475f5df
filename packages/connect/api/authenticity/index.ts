export { AuthenticateDevice } from './authenticateDevice';
