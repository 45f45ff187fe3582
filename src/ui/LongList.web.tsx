import { FlashList, type FlashListProps, type FlashListRef } from "@shopify/flash-list";
import { useIsFocused } from "expo-router";
import { Activity, type Ref, useEffect, useState } from "react";

export type { FlashListRef as LongListRef } from "@shopify/flash-list";

type LongListProps<Item> = FlashListProps<Item> & { ref?: Ref<FlashListRef<Item>> };

/**
 * For every list that may get long. On a covered page, browsers report a height of 0: the list would take all rows for
 * visible, render every one of them and lose its place. So it sleeps there. A sleeping list breaks when rows disappear,
 * so it gets new data only once it is awake again.
 */
export function LongList<Item>(props: LongListProps<Item>) {
  const isFocused = useIsFocused();
  const [isAwake, setAwake] = useState(isFocused);
  const [data, setData] = useState(props.data);
  if (isFocused && isAwake && data !== props.data) setData(props.data);
  useEffect(() => setAwake(isFocused), [isFocused]);
  return (
    <Activity mode={isFocused ? "visible" : "hidden"}>
      <FlashList {...props} data={data} />
    </Activity>
  );
}
