const LONGEST_SIDE = 2048;

/** The middle square of a picture, as a JPEG. Fails for a file that is no picture. */
export async function squared(uri: string, quality: number): Promise<string> {
  const image = new window.Image();
  image.src = uri;
  await image.decode();
  const { naturalWidth: width, naturalHeight: height } = image;
  const side = Math.min(width, height);
  const size = Math.min(side, LONGEST_SIDE);
  const canvas = Object.assign(document.createElement('canvas'), { width: size, height: size });
  const context = canvas.getContext('2d')!;
  // What is transparent would come out black.
  context.fillStyle = '#fff';
  context.fillRect(0, 0, size, size);
  context.drawImage(image, (width - side) / 2, (height - side) / 2, side, side, 0, 0, size, size);
  return canvas.toDataURL('image/jpeg', quality);
}
