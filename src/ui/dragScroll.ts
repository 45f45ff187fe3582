/** Phones scroll with a finger; see the browser's version. */
export const scrollByMouse = (_scroller: unknown) => () => {};
