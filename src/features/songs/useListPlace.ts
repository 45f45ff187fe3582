import { useEffect, useRef } from "react";
import type { LongListRef } from "@/ui/LongList";

/** The `ref` of a list that is narrowed: what is found is read from its top. */
export function useListPlace<Item>(selection: string) {
  const list = useRef<LongListRef<Item>>(null);
  const shown = useRef(selection);
  useEffect(() => {
    if (shown.current === selection) return;
    shown.current = selection;
    list.current?.scrollToTop({ animated: false });
  }, [selection]);
  return list;
}
