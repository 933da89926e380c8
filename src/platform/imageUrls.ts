import { configuration } from './configuration';
import { isServiceHost } from './webUrls';

const HOST = configuration.qv.imageBaseUrl;

/** The service's placeholder for a missing file name. Requesting it would only fail. */
const NO_PICTURE = 'none';

/** The service sends file names without host and extension. */
const getUrl = (folder: string, fileName: string | null | undefined, ending: string) =>
  fileName && fileName !== NO_PICTURE ? `${HOST}/${folder}/${fileName}${ending}` : undefined;

const getWineImageUrl = (fileName?: string | null) => getUrl('labels', fileName, '.jpg');
export const getWineThumbnailUrl = (fileName?: string | null) => getUrl('labels', fileName, '_100x.jpg');
export const getProfileImageUrl = (fileName?: string | null) => getUrl('photos', fileName, '.jpg');

export const getWineImages = (fileName?: string | null) => ({
  ImageUrl: getWineImageUrl(fileName),
  ThumbnailUrl: getWineThumbnailUrl(fileName),
});

/** For a picture that is given by its path or its full URL. */
export const getPictureUrl = (path: string | undefined) =>
  path && URL.canParse(path, HOST) ? new URL(path, HOST).href : undefined;

/** Whether the service hosts the picture. The assistant's pictures on other hosts could leak data in their URL. */
export function isServicePicture(url: string) {
  // URL parsers disagree about backslashes.
  if (!/^https?:[^\\]*$/i.test(url) || !URL.canParse(url)) return false;
  const { hostname } = new URL(url);
  return isServiceHost(hostname) || hostname === new URL(HOST).hostname;
}
