/*
 * Looks up the heading, colour and explanation that belong to the given blocker state and shows
 * them as a card. The heading is a polite live region, so a screen reader tells of a new state
 * without cutting off its current speech.
 */
import { Card } from "@/ui/Card";
import { inkOf } from "@/ui/colors";
import { Dot } from "@/ui/Dot";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import type { BlockerState } from "./energyModel";
import { BLOCKER_META } from "./labTexts";

/** What holds the player back, in words. */
export function BlockerNarrative({ state }: { state: BlockerState }) {
  const { theme } = useTheme();
  const { label, color, narrative } = BLOCKER_META[state];
  const ink = inkOf(theme, color);
  return (
    <Card>
      <Row gap="s">
        <Dot color={ink} size={10} />
        <Txt kind="heading" color={ink} aria-live="polite">
          {label}
        </Txt>
      </Row>
      <Txt kind="small" color="textMuted">
        {narrative}
      </Txt>
    </Card>
  );
}
