import { StyleSheet } from "react-native";
import type { WeeklyChallengeHome } from "@/api/records/weeklyChallenges";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Card } from "@/ui/Card";
import { Press } from "@/ui/Press";
import { Row } from "@/ui/Row";
import { StatGrid } from "@/ui/StatGrid";
import { StatTile } from "@/ui/StatTile";
import { Txt } from "@/ui/Txt";
import { CoopPodiumRow } from "./CoopPodiumRow";
import { NoPlaysYet } from "./NoPlaysYet";
import { Podium } from "./Podium";

type CoopCardProps = { coop: NonNullable<WeeklyChallengeHome["coopSummary"]> };

export function CoopCard({ coop }: CoopCardProps) {
  const { chartCount, participantCount, top3 } = coop;
  return (
    <Press
      role="link"
      dim={0.85}
      onPress={() => openPath(links.weeklyChallenges({ division: "coop" }))}
    >
      <Card style={styles.card}>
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
        {top3?.length ? (
          <Podium>
            {top3.map((place) => (
              <CoopPodiumRow key={place.user_id} place={place} />
            ))}
          </Podium>
        ) : (
          <NoPlaysYet>No Co-op plays this week yet — be the first.</NoPlaysYet>
        )}
      </Card>
    </Press>
  );
}

const styles = StyleSheet.create({
  card: {
    borderColor: "rgba(125, 211, 252, 0.35)",
    backgroundColor: "rgba(125, 211, 252, 0.06)",
  },
});
