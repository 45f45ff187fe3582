import { StyleSheet, View } from "react-native";
import type { TierVotes } from "@/api/records/songs";
import { useAuth } from "@/shell/session";
import { Card } from "@/ui/Card";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { type OnOutcome, useTierVote } from "../queries";
import { TierPicker } from "./TierPicker";
import { TierPie } from "./TierPie";
import { TierVoters } from "./TierVoters";
import { tierColor, withVote } from "./tiers";

type VotesCardProps = {
  chartId: number;
  votes: TierVotes | undefined;
  votableTiers: readonly string[];
  officialTier: string | null;
  onOutcome: OnOutcome;
};

export function VotesCard(props: VotesCardProps) {
  const { chartId, votableTiers, officialTier, onOutcome } = props;
  const { user } = useAuth();
  const vote = useTierVote(chartId, onOutcome);
  const votes =
    user && props.votes && vote.isPending
      ? withVote(props.votes, user, vote.variables)
      : props.votes;
  const total = votes?.total_votes ?? 0;
  const voted = votes?.tiers.filter((tier) => tier.votes > 0) ?? [];
  const cast = (tier: string | null) => {
    onOutcome();
    vote.mutate(tier);
  };
  return (
    <Card
      title="What players think"
      description={`Player opinion. The official tier${officialTier ? ` (${officialTier})` : ""} is set separately and is not decided by these votes.`}
      right={
        <Txt kind="small" color="textDim" tabular>
          {`${total} ${total === 1 ? "vote" : "votes"}`}
        </Txt>
      }
    >
      {voted.length > 0 ? (
        <>
          <Row gap="l">
            <TierPie tiers={voted} />
            <Column fill gap="xs">
              {voted.map(({ tier_name, share }) => (
                <Row key={tier_name} gap="s">
                  <View style={[styles.swatch, { backgroundColor: tierColor(tier_name) }]} />
                  <Txt kind="small" numberOfLines={1} style={styles.name}>
                    {tier_name}
                  </Txt>
                  <Txt kind="small" weight="700" tabular>
                    {`${Math.round(share * 100)}%`}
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
        <TierPicker
          tiers={votableTiers}
          vote={votes?.viewer_vote ?? null}
          canVote={votes?.viewer_can_vote === true}
          onVote={cast}
        />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  swatch: { width: 10, height: 10, borderRadius: 3 },
  name: { flex: 1 },
});
