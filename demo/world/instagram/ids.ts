import { createIds } from "../ids.ts";
import { kept } from "../kept.ts";

/** Instagram's ids are texts. */
export const nextIdOf = kept(() => {
  const next = createIds("Instagram");
  return () => String(next());
});
