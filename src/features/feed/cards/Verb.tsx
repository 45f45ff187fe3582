import type { TxtProps } from "@/ui/Txt";
import { Txt } from "@/ui/Txt";

/** What the player did, next to their name. */
export const Verb = (props: Pick<TxtProps, "color"> & { children: string }) => (
  <Txt kind="small" color="textMuted" {...props} />
);
