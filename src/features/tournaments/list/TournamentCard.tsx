/*
 * Sums up one tournament as a card that acts as a link. The upper row has picture, name, format,
 * day and status; the lower one has the participants and, for more than one stage, their number.
 * Counts are converted here before they are compared or passed to AvatarStack.
 */
import { StyleSheet } from "react-native";
import type { Tournament } from "@/api/records/tournaments";
import { FORMAT_ICONS, primaryFormatKey } from "@/kit/tournament/formats";
import { Card } from "@/ui/Card";
import { IconSymbol } from "@/ui/IconSymbol";
import { Pill } from "@/ui/Pill";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { formatSummary } from "../formatSummary";
import { StatusPill } from "../StatusPill";
import { formatTournamentDate } from "../status";
import { TournamentPicture } from "../TournamentPicture";
import { AvatarStack } from "./AvatarStack";

type TournamentCardProps = { tournament: Tournament; onPress: () => void };

export function TournamentCard({ tournament, onPress }: TournamentCardProps) {
  const { theme } = useTheme();
  const { name, phase, date, phase_count, participant_count, participant_preview } = tournament;
  // A format without an icon of its own gets the trophy.
  const icon = FORMAT_ICONS[primaryFormatKey(tournament)] ?? "🏆";
  // In one piece, where the line wraps.
  const day = formatTournamentDate(date).replaceAll(" ", "\u00a0");
  // The first entry holds at least the icon, while the day may be empty; it is then filtered out
  // so that no separator is left dangling.
  const details = [`${icon} ${formatSummary(tournament)}`, day];
  // A missing count becomes NaN, which is not greater than 1, so no pill appears. The participant
  // count below needs "|| 0" instead, because NaN would pass through Math.max in AvatarStack.
  const stages = Number(phase_count);
  return (
    <Card role="link" pressedColor={theme.accentTint} onPress={onPress} style={styles.card}>
      <Row gap="m" align="flex-start">
        <TournamentPicture tournament={tournament} size={44} />
        <Column fill gap="xxs">
          <Txt kind="heading" numberOfLines={1}>
            {name || "Untitled tournament"}
          </Txt>
          <Txt kind="small" color="textMuted" numberOfLines={2}>
            {details.filter(Boolean).join(" · ")}
          </Txt>
        </Column>
        <StatusPill phase={phase} />
      </Row>
      <Row gap="s">
        <AvatarStack items={participant_preview ?? []} total={Number(participant_count) || 0} />
        <Row gap="s" style={styles.end}>
          {stages > 1 && <Pill color="textMuted">{`${stages} stages`}</Pill>}
          <IconSymbol name="chevron.right" size={16} color="textDim" />
        </Row>
      </Row>
    </Card>
  );
}

/**
 * The automatic margin takes up the free width and pushes pill and chevron to the right edge.
 */
const styles = StyleSheet.create({
  card: { padding: space.m },
  end: { marginLeft: "auto" },
});
