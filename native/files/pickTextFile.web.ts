/** The whole text of the file that the user picks, or nothing if none is. */
export async function pickTextFile(): Promise<string | undefined> {
  const input = Object.assign(document.createElement('input'), { type: 'file' });
  const file = await new Promise<File | undefined>((resolve) => {
    input.addEventListener('change', () => resolve(input.files?.[0]));
    input.addEventListener('cancel', () => resolve(undefined));
    input.click();
  });
  return file?.text();
}
