import { useRef } from "react";
import type { ViewInstance } from "react-native";
import { space } from "./scale";
import { scrollTo } from "./scrollIntoView";
import { useAfterChange } from "./useAfterChange";

/** Scrolls to a view whenever it has a new cause. It stays where it is if the view is only drawn again, or anew. */
export function useInSight(cause: unknown) {
  const view = useRef<ViewInstance>(null);
  useAfterChange(cause, () => {
    if (cause && view.current) scrollTo(view.current, space.l);
  });
  return view;
}
