import { writeFile } from './writeFile';

export type TextFile = { name: string; mediaType: string; text: string };

export type SaveFileResult =
  | { success: true }
  | { success: false; reason: 'fileSavingNotSupported' | 'cancelled' | 'exportFailed' };

/** What the two phones call a picker that was closed. */
const CANCELLATIONS = ['ERR_PICKER_CANCELLED', 'ERR_FILE_PICKING_CANCELLED'];
export const isPickerCancellation = (error: unknown): boolean =>
  CANCELLATIONS.includes((error as { code?: string } | null)?.code ?? '');

export function toReason(error: unknown): Extract<SaveFileResult, { success: false }>['reason'] {
  if (error instanceof Error && error.message === 'fileSavingNotSupported')
    return 'fileSavingNotSupported';
  return isPickerCancellation(error) ? 'cancelled' : 'exportFailed';
}

/** Puts a file where the user wants it. */
export async function saveFile(file: TextFile): Promise<SaveFileResult> {
  try {
    await writeFile(file);
    return { success: true };
  } catch (error) {
    return { success: false, reason: toReason(error) };
  }
}
