import { StyleSheet, View } from "react-native";
import { fullImageUrl } from "@/api/images";
import type { WcPodiumEntry, WcSummaryPayload } from "@/api/records/social";
import { plural } from "@/lib/labels";
import { Avatar } from "@/ui/Avatar";
import { thin } from "@/ui/colors";
import { Row } from "@/ui/Row";
import { Stat } from "@/ui/Stat";
import { Txt } from "@/ui/Txt";
import { useColor, useTheme } from "@/ui/theme";
import { fmtNum } from "../item/feedItem";
import { Block } from "./Block";
import { MarkerCard } from "./MarkerCard";

/** By position in the list, since two players may share a rank. */
const medals = ["🥇", "🥈", "🥉"];

/** How a week of the weekly challenge went for everybody. */
export function WcSummaryCard({ summary }: { summary: WcSummaryPayload }) {
  const ink = useColor();
  const { topOverallPodium, awards } = summary;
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

function nextWeekLine({ nextWeek }: WcSummaryPayload) {
  const count = nextWeek?.previewCharts?.length;
  const name = nextWeek?.weekLabel || nextWeek?.weekKey || "preview";
  return !!count && `Next week: ${name} · ${plural(count, "chart")}`;
}

function PodiumRow({ medal, player }: { medal: string; player: WcPodiumEntry }) {
  const { theme } = useTheme();
  const { avatar, username, points } = player;
  return (
    <Row gap="s">
      <Txt kind="label">{medal}</Txt>
      {fullImageUrl(avatar) ? (
        <Avatar image={avatar} size={22} />
      ) : (
        <View style={[styles.noAvatar, { backgroundColor: theme.surfaceMuted }]} />
      )}
      <Txt kind="label" numberOfLines={1} style={styles.name}>
        @{username || "anonymous"}
      </Txt>
      <Txt kind="small" weight="700" tabular>
        {fmtNum(points)} pts
      </Txt>
    </Row>
  );
}

const violet = "#a855f7";

const styles = StyleSheet.create({
  card: { backgroundColor: thin(violet, 0.1), borderColor: thin(violet, 0.4) },
  noAvatar: { width: 22, height: 22, borderRadius: 11 },
  name: { flex: 1 },
  next: { fontStyle: "italic" },
});
