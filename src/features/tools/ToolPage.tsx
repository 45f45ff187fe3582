/*
 * Puts the tools bar at the head of a screen, and a short introduction above whatever the tool
 * itself draws.
 */
import type { ReactNode } from "react";
import { Screen } from "@/shell/Screen";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { ToolsBar } from "./ToolsBar";

/**
 * `eyebrow` is small in print but has the role of the page's heading for screen readers.
 */
type ToolPageProps = { eyebrow: string; blurb: string; children: ReactNode };

/** The frame of all tools: a page below the section's bar. */
export const ToolPage = ({ eyebrow, blurb, children }: ToolPageProps) => (
  <Screen top="clear" head={<ToolsBar />}>
    <Column gap="xs">
      <Txt kind="eyebrow" color="accent" role="heading">
        {eyebrow}
      </Txt>
      <Txt kind="small" color="textMuted">
        {blurb}
      </Txt>
    </Column>
    {children}
  </Screen>
);
