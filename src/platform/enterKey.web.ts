import type { sendByEnter as phoneKey } from "./enterKey";

/** With Shift, the key begins a new line. */
export const sendByEnter: typeof phoneKey = (send) => ({
  onKeyPress(event) {
    const { key, shiftKey, isComposing } = event.nativeEvent as unknown as KeyboardEvent;
    // While a syllable is being put together, the key belongs to it.
    if (key !== "Enter" || shiftKey || isComposing) return;
    event.preventDefault();
    send();
  },
});
