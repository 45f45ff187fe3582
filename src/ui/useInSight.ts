import { useEffect, useRef } from "react";
import type { ViewInstance } from "react-native";
import { showOutcome } from "./scrollIntoView";

/** Scrolls to a view whenever it has a new cause. It stays where it is if the view is only drawn again. */
export function useInSight(cause: unknown) {
  const view = useRef<ViewInstance>(null);
  useEffect(() => {
    if (cause && view.current) showOutcome(view.current);
  }, [cause]);
  return view;
}
