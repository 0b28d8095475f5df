export { abortKhpWorkflow } from './calls';
export { getKhpChannel } from './channel';
export { forgetKhpCredentials, getKhpCredentials, obtainKhpCredentials } from './credentials';
export { createKhpSession } from './wallet';
