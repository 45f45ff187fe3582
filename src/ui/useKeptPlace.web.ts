import type { FlashListRef } from "@shopify/flash-list";
import { useFocusEffect } from "expo-router";
import { useCallback, useRef } from "react";

/** A browser takes the size from a page that is covered, and with it the place in its list: it is put back. */
export function useKeptPlace<Item>() {
  const list = useRef<FlashListRef<Item>>(null);
  const place = useRef({ index: 0, viewOffset: 0 });
  useFocusEffect(
    useCallback(() => {
      let frame = 0;
      const putBack = () => {
        if (!list.current?.getWindowSize().height) frame = requestAnimationFrame(putBack);
        else void list.current.scrollToIndex({ ...place.current, animated: false });
      };
      if (place.current.index > 0) putBack();
      return () => {
        cancelAnimationFrame(frame);
        if (!list.current) return;
        const index = list.current.getFirstVisibleIndex();
        const top = (list.current.getLayout(index)?.y ?? 0) + list.current.getFirstItemOffset();
        place.current = { index, viewOffset: list.current.getAbsoluteLastScrollOffset() - top };
      };
    }, []),
  );
  return list;
}
