/*
 * Shows how players voted on a chart's tier and lets a signed-in viewer vote. The tally comes in
 * as a prop, and while a vote is being written a recomputed copy takes its place. The total, pie,
 * percentages, voters and picker read that same copy, so they change together.
 */
import { StyleSheet, View } from "react-native";
import type { TierVotes } from "@/api/records/songs";
import { percentOf } from "@/lib/figures";
import { plural } from "@/lib/labels";
import { useAuth } from "@/shell/session";
import { Card } from "@/ui/Card";
import { Column, Row } from "@/ui/Row";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useTierVote } from "../queries";
import { TierPicker } from "./TierPicker";
import { TierPie } from "./TierPie";
import { TierVoters } from "./TierVoters";
import { tierColor, withVote } from "./tiers";
import { WriteFailure } from "./WriteFailure";

type VotesCardProps = {
  chartId: number;
  tally: TierVotes;
  votableTiers: readonly string[];
  /**
   * Appears only in the description, since these votes don't decide it.
   */
  officialTier: string | null;
};

export function VotesCard({ chartId, tally, votableTiers, officialTier }: VotesCardProps) {
  const { user } = useAuth();
  const vote = useTierVote(chartId);
  // withVote puts the viewer's pick into the tally before the service has answered. When the write
  // is over the prop counts again, so after a failure the earlier figures return beside the error.
  // A null input is a withdrawal.
  const votes = user && vote.isPending ? withVote(tally, user, vote.input ?? null) : tally;
  // TierPie relies on this filter. With an empty tier left in, a lone tier holding every vote
  // would miss the circle case and be drawn as a full-turn arc, which doesn't show.
  const voted = votes.tiers.filter((tier) => tier.votes > 0);
  return (
    <Card
      title="What players think"
      description={`Player opinion. The official tier${officialTier ? ` (${officialTier})` : ""} is set separately and is not decided by these votes.`}
      right={
        <Txt kind="small" color="textDim" tabular>
          {plural(votes.total_votes, "vote")}
        </Txt>
      }
    >
      {voted.length > 0 ? (
        <>
          <Row gap="l">
            <TierPie tiers={voted} />
            <Column fill gap="xs">
              {voted.map(({ tier_name, share }) => (
                <Row key={tier_name} gap="s" {...spoken(`${tier_name}: ${percentOf(share)}%`)}>
                  <View style={[styles.swatch, { backgroundColor: tierColor(tier_name) }]} />
                  <Txt kind="small" numberOfLines={1} style={styles.name}>
                    {tier_name}
                  </Txt>
                  <Txt kind="small" weight="700" tabular>
                    {`${percentOf(share)}%`}
                  </Txt>
                </Row>
              ))}
            </Column>
          </Row>
          {voted.map((tier) => (
            <TierVoters key={tier.tier_name} tier={tier} />
          ))}
        </>
      ) : (
        <Txt color="textMuted">Nobody has weighed in yet.</Txt>
      )}
      {user && (
        <>
          <TierPicker
            tiers={votableTiers}
            vote={votes.viewer_vote}
            canVote={votes.viewer_can_vote === true}
            onVote={(tier) => vote.write(tier)}
          />
          <WriteFailure error={vote.error} />
        </>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  swatch: { width: 10, height: 10, borderRadius: 3 },
  name: { flex: 1 },
});
