import { useIsFocused } from "expo-router";
import { useEffect, useRef } from "react";
import type { LongListRef } from "@/ui/LongList";

/** The `ref` of a filtered list. It scrolls back to the top whenever the filter changes. */
export function useListPlace<Item>(selection: string) {
  const list = useRef<LongListRef<Item>>(null);
  const shown = useRef(selection);
  // A link can change the filter while the page is covered, and a covered list doesn't scroll.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused || shown.current === selection) return;
    shown.current = selection;
    list.current?.scrollToTop({ animated: false });
  }, [selection, isFocused]);
  return list;
}
