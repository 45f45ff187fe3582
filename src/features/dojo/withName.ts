/** A reader whose records always have a name: it stands on their buttons, and in questions about them. */
export const withName =
  <T extends object>(read: (record: T) => T, field: keyof T, usual: string) =>
  (record: T): T => {
    const clean = read(record);
    return clean[field] ? clean : { ...clean, [field]: usual };
  };
