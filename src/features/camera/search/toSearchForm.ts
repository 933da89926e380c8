import { toFilePart } from '@/platform/filePart';
import { cleanupImagePath } from '@/platform/imageEditor/cleanupImagePath';
import { resizeImage } from '@/platform/imageEditor/resizeImage';
import type { Picture } from '@/platform/imageEditor/types';

/** Request body of a label search. */
export async function toSearchForm(photo: Picture) {
  const { uri } = await resizeImage({ asset: { ...photo, uri: cleanupImagePath(photo.uri) } });
  const form = new FormData();
  form.append('image', await toFilePart({ uri, name: 'search.jpg', type: 'image/jpeg' }));
  form.append('groupByWine', 'true');
  return form;
}
