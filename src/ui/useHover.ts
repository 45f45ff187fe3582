import { useMemo, useState } from "react";

/** Whether a mouse or pen is over an element that gets the handlers. Fingers don't hover. */
export function useHover() {
  const [hovered, setHovered] = useState(false);
  const hoverProps = useMemo(
    () => ({ onHoverIn: () => setHovered(true), onHoverOut: () => setHovered(false) }),
    [],
  );
  return { hovered, hoverProps };
}
