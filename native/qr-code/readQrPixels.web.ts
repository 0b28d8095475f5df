// The camera library's own reader for browsers loads its decoder from another host at run time.
// This one is a part of the app, and loaded when the first picture is there.

const LONGEST_SIDE = 800;

/** The text of a code in the picture, or nothing. */
export async function readQrPixels(
  picture: Exclude<CanvasImageSource, SVGImageElement | VideoFrame>,
  width: number,
  height: number,
): Promise<string | undefined> {
  if (!width || !height) return undefined;
  const scale = Math.min(1, LONGEST_SIDE / Math.max(width, height));
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(width * scale);
  canvas.height = Math.round(height * scale);
  const context = canvas.getContext('2d', { willReadFrequently: true });
  if (!context) return undefined;
  context.drawImage(picture, 0, 0, canvas.width, canvas.height);
  const { data } = context.getImageData(0, 0, canvas.width, canvas.height);
  const { default: readCode } = await import('jsqr');
  return readCode(data, canvas.width, canvas.height)?.data;
}
