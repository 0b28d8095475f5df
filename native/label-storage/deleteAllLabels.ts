import { deleteForgottenStorages } from '@velto-common/velto-sync';
import { files } from './files';

/** Whatever wallet they belong to. Those that are open have to be closed before. */
export const deleteAllLabels = () => deleteForgottenStorages(files, []);
