/** Joins the names of nested routes into a path, without groups, "index" and the root. */
export const toPath = (names: readonly string[]): string =>
  names.filter((name) => !/^(__root|index|\(.*\))$/.test(name)).join('/');
