/** For a button beside a text field: a press on it leaves the keyboard open. Phones do that by themselves. */
export const keepFocus = {};
