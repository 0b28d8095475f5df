export { pickTextFile } from './pickTextFile';
export { type SaveFileResult, saveFile, type TextFile } from './saveFile';
