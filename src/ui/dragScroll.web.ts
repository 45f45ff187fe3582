/** A mouse moves a little in every click. */
const slack = 5;

/** Lets a mouse drag a horizontal scroll view, as a finger does. Returns a function that ends it. */
export function scrollByMouse(scroller: unknown) {
  const element = scroller as HTMLElement;
  const ending = new AbortController();
  const { signal } = ending;
  let start: { x: number; left: number } | undefined;
  let hasMoved = false;
  element.style.userSelect = "none";
  // Safari wants the prefix.
  element.style.webkitUserSelect = "none";
  element.addEventListener(
    "pointerdown",
    (event) => {
      hasMoved = false;
      if (event.pointerType === "mouse" && event.button === 0) {
        start = { x: event.clientX, left: element.scrollLeft };
      }
    },
    { signal },
  );
  window.addEventListener(
    "pointermove",
    (event) => {
      if (!start) return;
      const way = event.clientX - start.x;
      hasMoved ||= Math.abs(way) > slack;
      if (hasMoved) element.scrollLeft = start.left - way;
    },
    { signal },
  );
  window.addEventListener("pointerup", () => (start = undefined), { signal });
  // Otherwise the browser would drag a card's picture or link.
  element.addEventListener("dragstart", (event) => event.preventDefault(), { signal });
  element.addEventListener(
    "click",
    (event) => {
      // The end of a drag isn't a press on the card below the mouse.
      if (hasMoved) event.stopPropagation();
      hasMoved = false;
    },
    { signal, capture: true },
  );
  return () => ending.abort();
}
