/** For every list that may get long. */
export { FlashList as LongList, type FlashListRef as LongListRef } from "@shopify/flash-list";
