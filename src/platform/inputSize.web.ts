/** The browser's answer is never less than the field's own height. */
export const reportsLessRoom = false;
