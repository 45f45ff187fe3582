/*
 * Draws the co-op division of the week as one link to its page, with counts and either a podium or
 * a line that nobody has played. The same podium feeds the rows on the card and the spoken label,
 * so what is seen and what is heard agree.
 */
import { StyleSheet } from "react-native";
import type { WeeklyChallengeHome } from "@/api/records/weeklyChallenges";
import { plural } from "@/lib/labels";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Card } from "@/ui/Card";
import { inks, thin } from "@/ui/colors";
import { Press } from "@/ui/Press";
import { Row } from "@/ui/Row";
import { StatGrid } from "@/ui/StatGrid";
import { StatTile } from "@/ui/StatTile";
import { Txt } from "@/ui/Txt";
import { NoPlaysYet } from "./NoPlaysYet";
import { Podium } from "./Podium";
import { PodiumRow } from "./PodiumRow";
import { coopPlacing, placingInWords } from "./placing";

/**
 * The summary is optional in the record, but the card is only for a week that has one; the caller
 * checks.
 */
type CoopCardProps = { coop: NonNullable<WeeklyChallengeHome["coopSummary"]> };

/**
 * Serves both the card and its label.
 */
const noPlays = "No Co-op plays this week yet — be the first.";

export function CoopCard({ coop }: CoopCardProps) {
  const { chartCount, participantCount, top3 } = coop;
  // A missing top3 becomes an empty podium. The mapping gives co-op places the field names of the
  // main awards, which PodiumRow and placingInWords read.
  const podium = (top3 ?? []).map(coopPlacing);
  // The card below is hidden from screen readers, so this has to carry its facts. Without places
  // it has four parts, the last being noPlays.
  const sentence = [
    "Co-op division",
    plural(chartCount, "chart"),
    plural(participantCount, "player"),
    ...(podium.length > 0 ? podium.map(placingInWords) : [noPlays]),
  ];
  return (
    <Press
      role="link"
      dim={0.85}
      label={sentence.join(", ")}
      onPress={() => openPath(links.weeklyChallenges({ division: "coop" }))}
    >
      <Card aria-hidden style={styles.card}>
        <Row justify="space-between">
          <Txt kind="eyebrow" color="skill">
            CO-OP DIVISION
          </Txt>
          <Txt kind="caption" color="textDim">
            2-Player
          </Txt>
        </Row>
        <StatGrid>
          <StatTile label="Charts" value={String(chartCount)} />
          <StatTile label="Players" value={String(participantCount ?? "")} />
        </StatGrid>
        {podium.length > 0 ? (
          <Podium>
            {podium.map((placing) => (
              <PodiumRow key={placing.user_id} placing={placing} />
            ))}
          </Podium>
        ) : (
          <NoPlaysYet>{noPlays}</NoPlaysYet>
        )}
      </Card>
    </Press>
  );
}

const styles = StyleSheet.create({
  card: {
    borderColor: thin(inks.sky, 0.35),
    backgroundColor: thin(inks.sky, 0.06),
  },
});
