import type { sendByEnter as phoneKey } from "./enterKey";

/** Shift+Enter inserts a line break. */
export const sendByEnter: typeof phoneKey = (send) => ({
  onKeyPress(event) {
    const { key, shiftKey, isComposing, keyCode } = event.nativeEvent as unknown as KeyboardEvent;
    // While composing (Korean, Japanese), Enter confirms the syllable. Safari tells only by the code.
    if (key !== "Enter" || shiftKey || isComposing || keyCode === 229) return;
    event.preventDefault();
    send();
  },
});
