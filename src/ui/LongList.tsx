/*
 * Sets up FlashList with the defaults shared by the app's long lists. What `useSettledProps`
 * returns is spread after them and so takes precedence, whereas `onScroll` comes last: it belongs
 * to the head line, and the props type therefore leaves it out.
 */
import { FlashList, type FlashListProps, type FlashListRef } from "@shopify/flash-list";
import type { Ref } from "react";
import { gaps } from "./gaps";
import { useHeadLine } from "./HeadLine";
import { ListCell } from "./ListCell";
import { useSettledProps } from "./useSettledProps";

export type { FlashListRef as LongListRef } from "@shopify/flash-list";

export type LongListProps<Item> = Omit<FlashListProps<Item>, "onScroll"> & {
  ref?: Ref<FlashListRef<Item>>;
  /** Between the rows. */
  gap?: keyof typeof gaps;
};

/** For every list that may get long. */
export const LongList = <Item,>(props: LongListProps<Item>) => (
  <FlashList
    CellRendererComponent={ListCell}
    ItemSeparatorComponent={props.gap && gaps[props.gap]}
    maintainVisibleContentPosition={{ disabled: true }}
    {...useSettledProps(props)}
    onScroll={useHeadLine()}
  />
);
