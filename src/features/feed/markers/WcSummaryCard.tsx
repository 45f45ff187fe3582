/*
 * Draws the week's result for all players: three totals, a podium of at most three, and a line
 * about the coming week. The podium can come from either of two fields in the payload, and the
 * coming week is mentioned only if its preview has charts. Nothing on the card can be pressed.
 */
import { StyleSheet } from "react-native";
import type { WcPodiumEntry, WcSummaryPayload } from "@/api/records/social";
import { PersonRow } from "@/kit/people/PersonRow";
import { fmtNum } from "@/lib/figures";
import { plural } from "@/lib/labels";
import { thin } from "@/ui/colors";
import { Row } from "@/ui/Row";
import { Stat } from "@/ui/Stat";
import { Txt } from "@/ui/Txt";
import { useColor } from "@/ui/theme";
import { Block } from "./Block";
import { MarkerCard } from "./MarkerCard";

/** By position in the list, since two players may share a rank. */
const medals = ["🥇", "🥈", "🥉"];

/** How a week of the weekly challenge went for everybody. */
export function WcSummaryCard({ summary }: { summary: WcSummaryPayload }) {
  const ink = useColor();
  const { topOverallPodium, awards } = summary;
  // Testing the length makes an empty `topOverallPodium` fall back to `awards.overall` as well,
  // which `??` alone would not do. If neither is there, the empty list hides the whole block.
  const podium = (topOverallPodium?.length ? topOverallPodium : awards?.overall) ?? [];
  const next = nextWeekLine(summary);
  return (
    <MarkerCard
      eyebrow="WEEKLY CHALLENGE"
      eyebrowColor={ink("violet")}
      note={summary.weekLabel}
      style={styles.card}
    >
      <Row gap="s">
        <Stat label="PLAYERS" value={fmtNum(summary.participantCount)} />
        <Stat label="CLEARS" value={fmtNum(summary.totalClears)} />
        <Stat label="CHARTS" value={fmtNum(summary.chartCount)} />
      </Row>
      {podium.length > 0 && (
        <Block label="PODIUM">
          {medals.map((medal, place) => {
            // Undefined when fewer players than medals are listed, and that medal is then left
            // out. Players after the third aren't shown.
            const player = podium[place];
            return player && <PodiumRow key={medal} medal={medal} player={player} />;
          })}
        </Block>
      )}
      {next && (
        <Txt kind="small" color="textMuted" style={styles.next}>
          {next}
        </Txt>
      )}
    </MarkerCard>
  );
}

/**
 * Returns false, not an empty text, when there are no preview charts, so the card can test the
 * result directly.
 */
function nextWeekLine({ nextWeek }: WcSummaryPayload) {
  const count = nextWeek?.previewCharts?.length;
  // An empty label is skipped like a missing one, so the key, and at last the word "preview", can
  // step in.
  const name = nextWeek?.weekLabel || nextWeek?.weekKey || "preview";
  return !!count && `Next week: ${name} · ${plural(count, "chart")}`;
}

/**
 * Passes null for `onPress` and shows the medal in place of a rank number.
 */
const PodiumRow = ({ medal, player }: { medal: string; player: WcPodiumEntry }) => (
  <PersonRow
    person={player}
    size={22}
    gap="s"
    fallback="disc"
    onPress={null}
    left={<Txt kind="label">{medal}</Txt>}
    right={
      <Txt kind="small" weight="700" tabular>
        {fmtNum(player.points)} pts
      </Txt>
    }
  />
);

/**
 * A fixed colour, because the sheet below is built once at load. The eyebrow's violet comes from
 * `useColor` instead.
 */
const violet = "#a855f7";

const styles = StyleSheet.create({
  card: { backgroundColor: thin(violet, 0.1), borderColor: thin(violet, 0.4) },
  next: { fontStyle: "italic" },
});
