import type { TextFile } from './saveFile';

/** The browser has a folder for it, or asks by itself. */
export async function writeFile({ name, mediaType, text }: TextFile): Promise<void> {
  const url = URL.createObjectURL(new Blob([text], { type: mediaType }));
  Object.assign(document.createElement('a'), { href: url, download: name }).click();
  setTimeout(() => URL.revokeObjectURL(url), 60_000);
}
