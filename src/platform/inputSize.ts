/** Whether a text field also reports when its text needs less room than before. */
export const reportsLessRoom = true;
