/*
 * Shows the member's founder status in a gold-edged card, or nothing at all when founderWords has
 * no words for it.
 */
import type { BeltLadder } from "@/api/records/loyalty";
import { PAYMENTS_ENABLED } from "@/shell/access";
import { Card } from "@/ui/Card";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { BeltImage } from "./BeltImage";
import { gold, useBeltColor } from "./useBeltColor";
import { founderWords } from "./words";

export function FounderCard({ ladder: { founder } }: { ladder: BeltLadder }) {
  // A hook, so it has to stay above the early return and run on every render.
  const { ink } = useBeltColor(gold);
  // Whether payments are enabled goes in as an argument, so the wording can depend on it.
  const words = founderWords(founder, PAYMENTS_ENABLED);
  // This leaves founder possibly undefined below, hence the optional access to its image.
  if (!words) return null;
  return (
    <Card accessible style={{ borderColor: ink }}>
      <Row gap="m">
        <BeltImage image={founder?.image} size={76} />
        <Column fill gap="xs">
          <Txt kind="eyebrow" color={ink}>
            {words.kicker}
          </Txt>
          <Txt kind="heading">{words.title}</Txt>
          <Txt kind="small" color="textMuted">
            {words.text}
          </Txt>
        </Column>
      </Row>
    </Card>
  );
}
