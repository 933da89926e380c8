// The steps of which the migrations of stored slices are made.

/** For fields that a slice has gained. */
export const addFields =
  (added: object) =>
  <Stored>(stored: Stored): Stored => ({ ...stored, ...added });

/** For fields that a slice has lost. */
export const dropFields =
  (...names: string[]) =>
  <Stored>(stored: Stored): Stored =>
    Object.fromEntries(Object.entries(stored as object).filter(([name]) => !names.includes(name))) as Stored;

/**
 * For a field that has changed. One whose stored row was lost stays missing, and the slice starts with its whole initial
 * value: a field that was made up here would stand in its place with next to nothing in it.
 */
export const migrateField =
  <Field extends object>(name: string, change: (field: Field) => object) =>
  <Stored>(stored: Stored): Stored => {
    const field = (stored as Record<string, Field | undefined>)[name];
    return field ? { ...stored, [name]: change(field) } : stored;
  };
