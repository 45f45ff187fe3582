import { useEffect, useRef } from "react";
import { useKeptPlace } from "@/ui/useKeptPlace";

/** For a list that is narrowed: what is found is read from its top, and coming back finds the place again. */
export function useListPlace<Item>(selection: string) {
  const list = useKeptPlace<Item>();
  const shown = useRef(selection);
  useEffect(() => {
    if (shown.current === selection) return;
    shown.current = selection;
    list.current?.scrollToTop({ animated: false });
  }, [selection, list]);
  return list;
}
