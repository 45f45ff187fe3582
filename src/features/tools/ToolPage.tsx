import type { ReactNode } from "react";
import { Screen } from "@/shell/Screen";
import { Column } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";

type ToolPageProps = { eyebrow: string; blurb: string; children: ReactNode };

/** A page below the bar of the tools section. */
export function ToolPage({ eyebrow, blurb, children }: ToolPageProps) {
  return (
    <Screen top="none">
      <Column gap="xs" style={{ paddingTop: space.l }}>
        <Txt kind="eyebrow" color="accent" role="heading">
          {eyebrow}
        </Txt>
        <Txt color="textMuted">{blurb}</Txt>
      </Column>
      {children}
    </Screen>
  );
}
