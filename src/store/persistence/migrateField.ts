/**
 * A migration that changes one field of a slice. A field whose stored row was lost stays missing, and the slice starts
 * with its whole initial value: one that was made up here would stand in its place with next to nothing in it.
 */
export const migrateField =
  <Field extends object>(name: string, change: (field: Field) => object) =>
  <Stored>(stored: Stored): Stored => {
    const field = (stored as Record<string, Field | undefined>)[name];
    return field ? { ...stored, [name]: change(field) } : stored;
  };
