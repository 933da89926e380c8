import { z } from 'zod';

import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

import { placeOf } from '../responses/wineIdentity';
import type { Resource } from '../http/api';
import { notFound } from '../http/httpErrors';
import { drawBottle } from '../pictures/bottlePhoto';
import { drawPortrait } from '../pictures/portrait';
import { drawLabel, type LabelText } from '../pictures/wineLabel';

const params = z.strictObject({ file: z.string().regex(/^[\w-]+\.jpg$/) });

/** Uploaded pictures, and generated ones for the starting data. */
export const images: Resource = (api, { store }) => {
  const cache = new Map<string, Buffer>();

  /** "label-11" is the label of family 11, "label-11-2" another photo of it. */
  function labelText(name: string): LabelText | undefined {
    const [, family, variant = 1] = /^label-(\d+)(?:-(\d+))?$/.exec(name) ?? [];
    const existing = store.families.get(Number(family));
    return (
      existing && {
        name: decodeHtmlEntities(existing.Wine),
        place: placeOf(existing).split(', ').at(-1),
        design: Number(family) + 4 * (Number(variant) - 1),
      }
    );
  }

  function drawLabelPicture(name: string) {
    const label = labelText(name);
    if (label) return drawLabel(label);
    // "bottle-7-old-moss-cellars" is a snapshot of a bottle with these words on its label.
    const [, design, words] = /^bottle-(\d+)(?:-([a-z-]+))?$/.exec(name) ?? [];
    if (design === undefined) return undefined;
    const written = words ? { name: words.replaceAll('-', ' '), design: Number(design) } : undefined;
    return drawBottle(written, Number(design));
  }

  function drawPhoto(name: string) {
    const [, iUser] = /^member-(\d+)$/.exec(name) ?? [];
    return store.members.get(Number(iUser)) ? drawPortrait(Number(iUser)) : undefined;
  }

  for (const [path, folder, draw] of [
    ['/labels/:file', 'labels', drawLabelPicture],
    ['/static/labels/:file', 'labels', drawLabelPicture],
    ['/photos/:file', 'photos', drawPhoto],
  ] as const) {
    api.get(path, { schema: { params } }, async (request, reply) => {
      const { file } = request.params;
      const [, name = ''] = /^(.+?)(?:_100x)?\.jpg$/.exec(file) ?? [];
      void reply.header('Cache-Control', 'max-age=3600');
      const key = `${folder}/${name}`;
      const upload = store.uploads.get(key);
      if (upload) return reply.type(upload.type).send(upload.data);

      const picture = cache.get(key) ?? draw(name);
      if (!picture) throw notFound('There is no such picture.');
      cache.set(key, picture);
      return reply.type('image/png').send(picture);
    });
  }
};
