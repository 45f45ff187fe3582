import type { ReactNode } from "react";
import { Column } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { Txt } from "@/ui/Txt";

type AdminSubsectionProps = { title?: string; children: ReactNode };

/** A part of a panel's card, set off from what stands above it. */
export const AdminSubsection = ({ title, children }: AdminSubsectionProps) => (
  <Column gap="m">
    <Rule />
    {title && (
      <Txt kind="eyebrow" color="textMuted" role="heading">
        {title.toUpperCase()}
      </Txt>
    )}
    {children}
  </Column>
);
