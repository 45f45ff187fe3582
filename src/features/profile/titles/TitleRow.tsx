/*
 * Draws one title of a ladder: a dot, the name, and a check mark or the player's figure over the
 * threshold.
 */
import type { LadderTitle } from "@/api/records/titles";
import { fmtNum } from "@/lib/figures";
import { Dot } from "@/ui/Dot";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";

type TitleRowProps = { title: LadderTitle; pumbility: number | null | undefined };

export function TitleRow({ title, pumbility }: TitleRowProps) {
  // The dash replaces only an undefined name; an empty one is drawn as it is.
  const { name = "—", threshold, unlocked } = title;
  // Formatted once for both the visible text and the spoken label. An unlocked row shows neither
  // figure.
  const [has, needs] = [fmtNum(pumbility), fmtNum(threshold)];
  return (
    <Row
      gap="m"
      style={row}
      {...spoken(unlocked ? `${name}, unlocked` : `${name}, locked, ${has} of ${needs}`)}
    >
      <Dot color={unlocked ? "accent" : "textDim"} />
      <Txt kind="label" style={{ flex: 1, opacity: unlocked ? 1 : 0.5 }}>
        {name}
      </Txt>
      <Txt kind="small" color={unlocked ? "accent" : "textMuted"} tabular>
        {unlocked ? "✓" : `${has}/${needs}`}
      </Txt>
    </Row>
  );
}

const row = { paddingHorizontal: space.l, paddingVertical: space.s };
