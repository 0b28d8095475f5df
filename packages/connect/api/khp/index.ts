export { KhpGetCredentials, KhpRemoveCredentials } from './credentials';
