import type { ReactNode } from "react";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { Screen } from "./Screen";

type ComingSoonProps = {
  title: string;
  body?: string;
  /** Below the top bar, such as a switch that leads back. */
  head?: ReactNode;
};

/** A placeholder for a page that is in the menu but not built yet. */
export function ComingSoon({ title, body = "Coming soon.", head }: ComingSoonProps) {
  return (
    <Screen scroll={false} head={head}>
      <Column fill gap="s" pad="xxl" align="center" justify="center">
        <Txt weight="700" style={{ fontSize: 18, lineHeight: 24 }}>
          {title}
        </Txt>
        <Txt kind="label" weight="400" color="textMuted" align="center">
          {body}
        </Txt>
      </Column>
    </Screen>
  );
}

export function ChangelogScreen() {
  return <ComingSoon title="Changelog" body="Feature updates timeline is coming soon." />;
}
