import { StyleSheet } from "react-native";
import type { TierVoteShare } from "@/api/records/songs";
import { Avatar } from "@/ui/Avatar";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { themes } from "@/ui/themes";
import { tierColor } from "./tiers";

/** Who voted for a tier. */
export function TierVoters({ tier }: { tier: TierVoteShare }) {
  const color = tierColor(tier.tier_name);
  return (
    <Row gap="s" align="flex-start">
      <Txt kind="caption" weight="800" color={color} style={[styles.tier, { borderColor: color }]}>
        {tier.tier_name}
      </Txt>
      <Row fill wrap gap="s" style={styles.voters}>
        {tier.voters.map(({ user_id, username, avatar }) => (
          <Row key={user_id} gap="xs" style={styles.voter}>
            <Avatar image={avatar} size={16} />
            <Txt kind="small" color="textMuted" numberOfLines={1} style={styles.name}>
              {username}
            </Txt>
          </Row>
        ))}
      </Row>
    </Row>
  );
}

const styles = StyleSheet.create({
  tier: {
    paddingHorizontal: space.s,
    paddingVertical: space.xxs,
    borderRadius: radius.full,
    borderWidth: 1,
    // Half of the tiers' colours can't be read on a light ground.
    backgroundColor: themes.dark.card,
    overflow: "hidden",
  },
  voters: { rowGap: space.xs, paddingTop: space.xxs },
  voter: { maxWidth: "100%" },
  name: { flexShrink: 1 },
});
