/*
 * Sets the line for a division without plays in small, dim italics.
 */
import { Txt } from "@/ui/Txt";

export const NoPlaysYet = ({ children }: { children: string }) => (
  <Txt kind="small" color="textDim" style={{ fontStyle: "italic" }}>
    {children}
  </Txt>
);
