/** The list for whatever may be long. */
export { FlashList as LongList, type FlashListRef as LongListRef } from "@shopify/flash-list";
