/*
 * Shows a tier's tag beside the avatars and names of its voters, which wrap onto further lines
 * when they don't fit. The row as a whole is given one spoken text, the tier followed by the
 * names.
 */
import { StyleSheet } from "react-native";
import type { TierVoteShare } from "@/api/records/songs";
import { Avatar } from "@/ui/Avatar";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { TierTag } from "./TierTag";

/** Who voted for a tier. */
export function TierVoters({ tier }: { tier: TierVoteShare }) {
  const names = tier.voters.map(({ username }) => username).join(", ");
  return (
    <Row gap="s" align="flex-start" {...spoken(`${tier.tier_name}: ${names}`)}>
      <TierTag tier={tier.tier_name} />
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

/**
 * A voter can be no wider than the list, and the name shrinks inside that, so a long one is cut to
 * a single line while its avatar stays in view.
 */
const styles = StyleSheet.create({
  voters: { rowGap: space.xs, paddingTop: space.xxs },
  voter: { maxWidth: "100%" },
  name: { flexShrink: 1 },
});
