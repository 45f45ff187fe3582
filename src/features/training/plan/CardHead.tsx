import type { ReactNode } from "react";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";

type CardHeadProps = { eyebrow: string; children: ReactNode };

/** The heading of a card with a few words on the right, which go below it where there is no room. */
export const CardHead = ({ eyebrow, children }: CardHeadProps) => (
  <Row wrap gap="xs" justify="space-between">
    <Txt kind="eyebrow" color="accent">
      {eyebrow}
    </Txt>
    {children}
  </Row>
);
