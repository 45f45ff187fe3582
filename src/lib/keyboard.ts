/** What the phone tells of a keyboard that has come up. */
type KeyboardFrame = { height?: number; screenY?: number };

const atLeastZero = (value: unknown) =>
  typeof value === "number" && Number.isFinite(value) ? Math.max(0, value) : 0;

/** Some phones leave a bar above the keys out of the height, so the top edge counts as well. */
export function keyboardHeightFromEvent(windowHeight: number, frame?: KeyboardFrame) {
  const reported = atLeastZero(frame?.height);
  const overlap = windowHeight - Number(frame?.screenY ?? Number.NaN);
  return Number.isFinite(overlap) && overlap > 0 ? Math.max(reported, overlap) : reported;
}

/** Keeps a bar at the bottom of a screen above the keyboard. */
export function keyboardLift(keyboardHeight: number, bottomInset: number, pad = 12) {
  const keyboard = atLeastZero(keyboardHeight);
  return keyboard > 0
    ? { marginBottom: keyboard, paddingBottom: pad }
    : { marginBottom: 0, paddingBottom: atLeastZero(bottomInset) + pad };
}

/** The room at the end of what scrolls: its last rows come clear of the system's bar, or of the keyboard. */
export function keyboardScrollPadding(keyboardHeight: number, bottomInset: number, extra = 0) {
  return (atLeastZero(keyboardHeight) || atLeastZero(bottomInset)) + atLeastZero(extra);
}
