/** Whether somebody sits at a computer, with a mouse and a keyboard. */
export const isAtDesk =
  process.env.EXPO_OS === "web" && !window.matchMedia("(pointer: coarse)").matches;
