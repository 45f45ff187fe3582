import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { Screen } from "./Screen";

/** The release notes are read in the control panel so far. */
export const ChangelogScreen = () => (
  <Screen scroll={false}>
    <Column fill gap="s" pad="xxl" align="center" justify="center">
      <Txt kind="heading">Changelog</Txt>
      <Txt kind="label" weight="400" color="textMuted" align="center">
        Feature updates timeline is coming soon.
      </Txt>
    </Column>
  </Screen>
);
