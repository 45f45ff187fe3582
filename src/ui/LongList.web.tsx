import { FlashList, type FlashListProps, type FlashListRef } from "@shopify/flash-list";
import { useIsFocused } from "expo-router";
import { Activity, type Ref } from "react";

type LongListProps<Item> = FlashListProps<Item> & { ref?: Ref<FlashListRef<Item>> };

/**
 * The list for whatever may be long. A browser takes the size from a page that is covered: awake, the list would take
 * all its rows for visible, draw every one of them and lose its place.
 */
export const LongList = <Item,>(props: LongListProps<Item>) => (
  <Activity mode={useIsFocused() ? "visible" : "hidden"}>
    <FlashList {...props} />
  </Activity>
);
