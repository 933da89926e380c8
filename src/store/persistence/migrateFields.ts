export const addFields =
  (added: object) =>
  <Stored>(stored: Stored): Stored => ({ ...stored, ...added });

export const dropFields =
  (...names: string[]) =>
  <Stored>(stored: Stored): Stored =>
    Object.fromEntries(Object.entries(stored as object).filter(([name]) => !names.includes(name))) as Stored;

/**
 * Changes one field. Skips it if its stored row was lost, so that it gets its complete initial value: a field created
 * here would be almost empty.
 */
export const migrateField =
  <Field extends object>(name: string, change: (field: Field) => object) =>
  <Stored>(stored: Stored): Stored => {
    const field = (stored as Record<string, Field | undefined>)[name];
    return field ? { ...stored, [name]: change(field) } : stored;
  };
