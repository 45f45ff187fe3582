import {
  Dimensions,
  Keyboard,
  type ScrollViewInstance,
  TextInput,
  type ViewInstance,
} from "react-native";
import { keyboardHeightFromEvent } from "@/lib/keyboard";
import { space, touchSize } from "./scale";

type Node = ViewInstance["parentElement"];

/** The browser's `TextInput` has no such method, but its DOM answers the same. */
const focusedField = () =>
  process.env.EXPO_OS === "web"
    ? (document.activeElement as unknown as Node)
    : TextInput.State.currentlyFocusedInput();

/** All ancestors of what has been pressed. */
const inUse = new WeakSet<object>();

export function markInUse(view: Node | number | undefined) {
  if (typeof view === "number") return;
  for (let node = view; node; node = node.parentElement) inUse.add(node);
}

/** No other view has it. */
const ofScrollers = "getScrollResponder" satisfies keyof ScrollViewInstance;

function scrollerOf(view: NonNullable<Node>) {
  let node: Node = view.parentElement;
  while (node && !(ofScrollers in node)) node = node.parentElement;
  return node as ScrollViewInstance | null;
}

/** How much of a scroll view's top is covered by what sticks there. */
export const stuckHeights = new WeakMap<object, number>();

/** Scrolls the nearest scroll view until the given view is clear of its edges and of the keyboard. */
export function scrollTo(view: NonNullable<Node>, roomBelow: number) {
  const scroller = scrollerOf(view);
  if (!scroller) return;
  const window = Dimensions.get("window").height;
  const keyboard = Keyboard.isVisible() ? Keyboard.metrics() : undefined;
  const edges = scroller.getBoundingClientRect();
  const top = edges.top + (stuckHeights.get(scroller) ?? 0) + space.l;
  const bottom = keyboard
    ? Math.min(edges.bottom, window - keyboardHeightFromEvent(window, keyboard))
    : edges.bottom;
  const own = view.getBoundingClientRect();
  const hidden = Math.max(own.bottom + roomBelow - bottom, 0);
  // If it doesn't fit, its top has to be visible.
  const way = Math.min(hidden, own.top - top);
  if (way) scroller.scrollTo({ y: scroller.scrollTop + way, animated: true });
}

/** Whether it can be read: most of it is neither behind the page's bar nor scrolled away. */
export function isInSight(view: ViewInstance) {
  const edges = scrollerOf(view)?.getBoundingClientRect();
  if (!edges) return true;
  const own = view.getBoundingClientRect();
  const middle = (own.top + own.bottom) / 2;
  return middle > edges.top && middle < edges.bottom;
}

/** Scrolls to the result of a press. A page that is just opening, with nothing pressed yet, stays at its top. */
export function showOutcome(view: ViewInstance) {
  // A form may also have been submitted from the keyboard.
  markInUse(focusedField());
  const scroller = scrollerOf(view);
  // The button may be outside of the scroll view, such as in a sheet's footer.
  if ([scroller, scroller?.parentElement].some((node) => node && inUse.has(node))) {
    // A frame later: as the keyboard closes, a long field grows first.
    requestAnimationFrame(() => scrollTo(view, space.l));
  }
}

/** Keeps the focused field, and a button below it, above the phone's keyboard. Browsers do that themselves. */
export function showFocusedField() {
  if (!Keyboard.isVisible()) return;
  // A frame later: a long field that was left grows first, and Android scrolls by itself as the room shrinks.
  requestAnimationFrame(() => {
    const field = TextInput.State.currentlyFocusedInput();
    if (field) scrollTo(field, touchSize + space.l);
  });
}
