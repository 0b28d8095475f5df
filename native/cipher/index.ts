export { getPhoneAead } from './phoneAead';
