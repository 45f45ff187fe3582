import { useIsFocused } from "expo-router";
import { useEffect, useRef } from "react";
import type { LongListRef } from "@/ui/LongList";

/** The `ref` of a list that is narrowed: what is found is read from its top. */
export function useListPlace<Item>(selection: string) {
  const list = useRef<LongListRef<Item>>(null);
  const shown = useRef(selection);
  // A link may narrow the list while it is asleep, and it moves only once it is awake.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused || shown.current === selection) return;
    shown.current = selection;
    list.current?.scrollToTop({ animated: false });
  }, [selection, isFocused]);
  return list;
}
