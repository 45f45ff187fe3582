import { useState } from "react";
import type { Id } from "@/api/address";

type Item = { id?: Id } | null | undefined;

/** Tells what has come since the component appeared from what was there. */
export function useIsNew(present: readonly Item[]) {
  const [first] = useState(() => new Set(present.map((item) => item?.id)));
  return (item: Item) => !first.has(item?.id);
}
