import type { keepFocus as phoneProps } from "./keepFocus";

/** A browser gives the focus to whatever the mouse, or what stands for it after a touch, goes down on. */
export const keepFocus: typeof phoneProps = {
  onMouseDown: (event: MouseEvent) => event.preventDefault(),
};
