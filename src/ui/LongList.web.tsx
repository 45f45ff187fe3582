import { FlashList } from "@shopify/flash-list";
import { useIsFocused } from "expo-router";
import { Activity, use, useEffect, useState } from "react";
import { KeepsSizes } from "@/platform/TabScene.web";
import { gaps } from "./gaps";
import { useHeadLine } from "./HeadLine";
import { ListCell } from "./ListCell";
import type { LongListProps } from "./LongList";
import { useTheme } from "./theme";
import { useSettledProps } from "./useSettledProps";

export type { FlashListRef as LongListRef } from "@shopify/flash-list";

/**
 * For every list that may get long. On most covered pages, browsers report a height of 0: the list would take all rows for
 * visible, render every one of them and lose its place. So it sleeps there. A sleeping list breaks when rows disappear,
 * so it gets new data only once it is awake again. Nor do all its rows hear of another theme, so it is built anew for that.
 */
export function LongList<Item>(props: LongListProps<Item>) {
  const { themeKey } = useTheme();
  const isFocused = useIsFocused();
  const keepsSize = use(KeepsSizes);
  const [isAwake, setAwake] = useState(isFocused || keepsSize);
  // Once asleep, it wakes only with its own page: others would hold up the one that comes back.
  const hasSize = isFocused || (keepsSize && isAwake);
  const onScroll = useHeadLine();
  const settled = useSettledProps(props, isFocused && isAwake);
  useEffect(() => setAwake(hasSize), [hasSize]);
  return (
    <Activity key={themeKey} mode={hasSize ? "visible" : "hidden"}>
      <FlashList
        CellRendererComponent={ListCell}
        ItemSeparatorComponent={props.gap && gaps[props.gap]}
        maintainVisibleContentPosition={{ disabled: true }}
        {...settled}
        onScroll={onScroll}
      />
    </Activity>
  );
}
