import { StyleSheet } from "react-native";
import type { WeeklyChallengeHome } from "@/api/records/weeklyChallenges";
import { plural } from "@/lib/labels";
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
import { coopPlacing, placingInWords } from "./placing";

type CoopCardProps = { coop: NonNullable<WeeklyChallengeHome["coopSummary"]> };

const noPlays = "No Co-op plays this week yet — be the first.";

export function CoopCard({ coop }: CoopCardProps) {
  const { chartCount, participantCount, top3 } = coop;
  const places = (top3 ?? []).map(coopPlacing).map(placingInWords);
  const sentence = [
    "Co-op division",
    plural(chartCount, "chart"),
    plural(participantCount, "player"),
    ...(places.length > 0 ? places : [noPlays]),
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
        {top3?.length ? (
          <Podium>
            {top3.map((place) => (
              <CoopPodiumRow key={place.user_id} place={place} />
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
    borderColor: "rgba(125, 211, 252, 0.35)",
    backgroundColor: "rgba(125, 211, 252, 0.06)",
  },
});
