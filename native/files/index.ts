export { pickTextFile } from './pickTextFile';
export { type SaveFileResult, saveFile } from './saveFile';
