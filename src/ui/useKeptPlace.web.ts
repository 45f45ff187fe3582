import type { FlashListRef } from "@shopify/flash-list";
import { useFocusEffect } from "expo-router";
import { useCallback, useRef } from "react";

/** After the last movement of the list. */
const restMs = 80;

/**
 * A browser takes the size from a page that is covered, and with it the place in its list: it is put back. It is noted
 * whenever the list comes to rest, as the rows may have lost their heights before the page hears that it is left.
 */
export function useKeptPlace<Item>() {
  const list = useRef<FlashListRef<Item>>(null);
  const place = useRef({ index: 0, viewOffset: 0 });
  useFocusEffect(
    useCallback(() => {
      let frame = 0;
      let timer: ReturnType<typeof setTimeout>;
      const putBack = () => {
        if (!list.current?.getWindowSize().height) frame = requestAnimationFrame(putBack);
        else void list.current.scrollToIndex({ ...place.current, animated: false });
      };
      const note = () => {
        if (!list.current?.getWindowSize().height) return;
        const index = list.current.getFirstVisibleIndex();
        const top = (list.current.getLayout(index)?.y ?? 0) + list.current.getFirstItemOffset();
        place.current = { index, viewOffset: list.current.getAbsoluteLastScrollOffset() - top };
      };
      const noteSoon = () => {
        clearTimeout(timer);
        timer = setTimeout(note, restMs);
      };
      if (place.current.index > 0) putBack();
      addEventListener("scroll", noteSoon, { capture: true, passive: true });
      return () => {
        cancelAnimationFrame(frame);
        clearTimeout(timer);
        removeEventListener("scroll", noteSoon, { capture: true });
      };
    }, []),
  );
  return list;
}
