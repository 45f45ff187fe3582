/*
 * Lays out one chart play as a row: the jacket on the left, and beside it the song, the chart with
 * its player, the score with grade and plate, and a caption if there is one. Several cards of the
 * round-up share it, so what differs between them is put into `play` or `caption` beforehand.
 */
import type { OpenDayChart } from "@/api/records/openDay";
import { ChartBadge } from "@/kit/chart/ChartBadge";
import { ChartJacket } from "@/kit/chart/ChartJacket";
import { gradeTone } from "@/kit/grade/gradeColor";
import { PlateBadge } from "@/kit/grade/PlateBadge";
import { formatNumber } from "@/lib/figures";
import { Pill } from "@/ui/Pill";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";

/**
 * A caller whose record names its score otherwise has to map it to `score` and `grade` first, as
 * the card of beaten scores does.
 */
type PlayRowProps = { play: OpenDayChart; caption?: string };

/** A play of the weekend, and whose it was. */
export function PlayRow({ play, caption }: PlayRowProps) {
  // Player, grade and caption are turned into booleans before they decide on an element: an empty
  // text would otherwise be left as a bare string outside a `Txt`, which React Native does not
  // allow.
  const { title, mode, level, username, score, grade, plate, jacket } = play;
  return (
    <Row gap="m">
      <ChartJacket jacketUrl={jacket} withBadge={false} />
      <Column fill gap="xxs">
        <Txt kind="label" numberOfLines={2}>
          {title || "Unknown song"}
        </Txt>
        <Row gap="s">
          <ChartBadge withMode mode={mode} level={level} />
          {!!username && (
            <Txt kind="small" weight="600" numberOfLines={1} style={{ flexShrink: 1 }}>
              {username}
            </Txt>
          )}
        </Row>
        <Row wrap gap="s">
          <Txt kind="label" weight="800" tabular>
            {formatNumber(score)}
          </Txt>
          {!!grade && (
            <Pill color={gradeTone(grade)} border={gradeTone(grade)}>
              {grade}
            </Pill>
          )}
          <PlateBadge plate={plate} />
        </Row>
        {!!caption && (
          <Txt kind="caption" color="textMuted" tabular>
            {caption}
          </Txt>
        )}
      </Column>
    </Row>
  );
}
