import type { ImageEdit, Picture } from './types';

/** Draws the source, or a part of it, into a new JPEG. Browsers only. */
export async function drawPicture(source: ImageBitmap, edit: Omit<ImageEdit, 'uri'>): Promise<Picture> {
  const { crop, size, compress } = edit;
  const { originX, originY, width, height } = crop ?? { ...getSize(source), originX: 0, originY: 0 };
  const scale = size?.width ? size.width / width : size?.height ? size.height / height : 1;

  const canvas = document.createElement('canvas');
  canvas.width = Math.round(width * scale);
  canvas.height = Math.round(height * scale);
  const context = canvas.getContext('2d')!;
  context.imageSmoothingQuality = 'high';
  context.drawImage(source, originX, originY, width, height, 0, 0, canvas.width, canvas.height);
  source.close();

  const jpeg = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', compress));
  if (!jpeg) throw new Error('The picture could not be drawn.');
  return { uri: URL.createObjectURL(jpeg), ...getSize(canvas) };
}

const getSize = ({ width, height }: { width: number; height: number }) => ({ width, height });
