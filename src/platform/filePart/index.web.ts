import type { ToFilePart } from './types';

export const toFilePart: ToFilePart = async ({ uri, name, type }) => {
  const content = await (await fetch(uri)).blob();
  return new File([content], name, { type });
};
