import { configuration } from './configuration';
import { isServiceHost } from './webUrls';

const HOST = configuration.qv.imageBaseUrl;

/** In place of a file's name: asked for, it would only fail. */
const NO_PICTURE = 'none';

/** The service names pictures without host and ending. */
const address = (folder: string, fileName: string | null | undefined, ending: string) =>
  fileName && fileName !== NO_PICTURE ? `${HOST}/${folder}/${fileName}${ending}` : undefined;

const getWineImageUrl = (fileName?: string | null) => address('labels', fileName, '.jpg');
export const getWineThumbnailUrl = (fileName?: string | null) => address('labels', fileName, '_100x.jpg');
export const getProfileImageUrl = (fileName?: string | null) => address('photos', fileName, '.jpg');

export const getWineImages = (fileName?: string | null) => ({
  ImageUrl: getWineImageUrl(fileName),
  ThumbnailUrl: getWineThumbnailUrl(fileName),
});

/** For a picture that is named by its path or its whole address. */
export const getPictureUrl = (path: string | undefined) =>
  path && URL.canParse(path, HOST) ? new URL(path, HOST).href : undefined;

/** Whether the service itself holds the picture. A request to anybody else tells them what the address says. */
export function isServicePicture(address: string) {
  // Not all readers of addresses agree on what a backslash in one means.
  if (!/^https?:[^\\]*$/i.test(address) || !URL.canParse(address)) return false;
  const { hostname } = new URL(address);
  return isServiceHost(hostname) || hostname === new URL(HOST).hostname;
}
