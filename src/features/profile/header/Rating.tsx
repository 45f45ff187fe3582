/*
 * Shows the player's rating with the highest Single and Double levels, and opens the pumbility tab
 * when pressed. The rating can come from the profile, from the tab's cached breakdown or from the
 * analytics, and resolveDisplayedPumbility settles on one of them. The levels are worked out from
 * the best scores.
 */
import { useQuery } from "@tanstack/react-query";
import { StyleSheet } from "react-native";
import type { Play } from "@/api/records/plays";
import { fmtNum } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";
import { Pill } from "@/ui/Pill";
import { Press } from "@/ui/Press";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { resolveDisplayedPumbility } from "../formats";
import type { ProfileHead } from "../profilePage";
import { pumbilityQuery } from "../pumbility/queries";
import { bestScoresQuery, songAnalyticsQuery } from "../queries";

/**
 * Starts from 0, so a mode without plays gives 0 and its pill is left out. Plays at Single 18,
 * Single 21 and Double 23 give 21 for "Single".
 */
const highestLevel = (scores: readonly Play[], mode: string) =>
  scores.reduce(
    (highest, play) => (play.mode === mode ? Math.max(highest, readNumber(play.level)) : highest),
    0,
  );

/** The player's rating and highest levels. */
export function Rating({
  player,
  readAt,
  openTab,
}: Pick<ProfileHead, "player" | "readAt" | "openTab">) {
  const { data: analytics } = usePageQuery(songAnalyticsQuery(player.id));
  const { data: scores = [] } = usePageQuery(bestScoresQuery(player.id));
  // Loaded by the tab, and only as new as its last visit. Without it, the other ratings do.
  const breakdown = useQuery({ ...pumbilityQuery(player.id), enabled: false });
  const ofTab = breakdown.data?.display_pumbility;
  // The newer of the two main sources goes first. With readAt at 200, a breakdown from 150 comes
  // after the profile's figure and one from 250 before it. One that was never loaded has a
  // dataUpdatedAt of 0, so the profile leads. The analytics come last either way.
  const rating = resolveDisplayedPumbility(
    ...(breakdown.dataUpdatedAt < readAt ? [player.pumbility, ofTab] : [ofTab, player.pumbility]),
    analytics?.pumbility,
    analytics?.computed_pumbility,
  );
  const single = highestLevel(scores, "Single");
  const double = highestLevel(scores, "Double");
  return (
    <Press onPress={() => openTab("pumbility")} style={styles.cell}>
      <Txt kind="eyebrow" color="textDim">
        PUMBILITY
      </Txt>
      <Txt kind="title" tabular>
        {fmtNum(rating)}
      </Txt>
      <Row gap="xs">
        {single > 0 && <Pill color="single" label={`Single ${single}`}>{`S${single}`}</Pill>}
        {double > 0 && <Pill color="double" label={`Double ${double}`}>{`D${double}`}</Pill>}
      </Row>
    </Press>
  );
}

const styles = StyleSheet.create({
  cell: { marginLeft: "auto", alignItems: "flex-end", gap: space.xxs },
});
