import type { FlashListRef } from "@shopify/flash-list";
import { useRef } from "react";

/** The `ref` of a long list that is found again where it was left. On the phone a covered page stays as it is. */
export const useKeptPlace = <Item>() => useRef<FlashListRef<Item>>(null);
