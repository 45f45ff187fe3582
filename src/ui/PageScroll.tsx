import type { Ref } from "react";
import { ScrollView, type ScrollViewInstance, type ScrollViewProps } from "react-native";
import { useHeadLine } from "./HeadLine";

type PageScrollProps = Omit<ScrollViewProps, "onScroll"> & { ref?: Ref<ScrollViewInstance> };

/** What scrolls a page: its head is told. Pages whose frame doesn't scroll bring their own. */
export const PageScroll = (props: PageScrollProps) => (
  <ScrollView keyboardShouldPersistTaps="handled" {...props} onScroll={useHeadLine()} />
);
