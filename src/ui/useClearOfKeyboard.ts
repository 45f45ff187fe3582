import { useRef } from "react";
import { Keyboard, type ViewInstance } from "react-native";
import { space } from "./scale";
import { scrollTo } from "./scrollIntoView";
import { useAfterChange } from "./useAfterChange";

/** The `ref` of a search with its results: what is found below the field would lie behind the phone's keyboard. */
export function useClearOfKeyboard(found: unknown) {
  const view = useRef<ViewInstance>(null);
  useAfterChange(found, () => {
    if (Keyboard.isVisible() && view.current) scrollTo(view.current, space.m);
  });
  return view;
}
