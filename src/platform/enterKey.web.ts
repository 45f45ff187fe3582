import type { sendByEnter as phoneKey } from "./enterKey";

/** Shift+Enter inserts a line break. */
export const sendByEnter: typeof phoneKey = (send) => ({
  onKeyPress(event) {
    const { key, shiftKey, isComposing } = event.nativeEvent as unknown as KeyboardEvent;
    // While composing (Korean, Japanese), Enter confirms the syllable.
    if (key !== "Enter" || shiftKey || isComposing) return;
    event.preventDefault();
    send();
  },
});
