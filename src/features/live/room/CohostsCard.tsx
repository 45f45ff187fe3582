/*
 * Shows the host and the co-hosts of a room as a wrapping row of chips, with a button to manage
 * them for whoever may do so. The card itself decides whether it appears at all, while the caller
 * passes in the already filtered co-hosts and opens the manager. Host and co-hosts share one chip,
 * which differs by a flag in colour, caption and spoken role.
 */
import { StyleSheet, View } from "react-native";
import type { Id } from "@/api/address";
import type { LiveHost, LiveParticipant } from "@/api/records/live";
import { authorName } from "@/kit/people/authorName";
import { PlayerAvatar } from "@/kit/people/PlayerAvatar";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { markOf } from "@/ui/colors";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { headButton } from "./headButton";

type CohostsCardProps = {
  /**
   * May be missing while `hostUserId` is known. Either id is enough for the host's chip, which
   * then has to cope with a null person.
   */
  host: LiveHost | null | undefined;
  hostUserId: Id | undefined;
  cohosts: readonly LiveParticipant[];
  canManage: boolean;
  onManage: () => void;
};

/** Everybody whose plays arrive in the room. */
export function CohostsCard({ host, hostUserId, cohosts, canManage, onManage }: CohostsCardProps) {
  // Without co-hosts there is nothing for a viewer to see, but a manager still needs the card, as
  // it holds the button for adding the first one.
  if (!canManage && !cohosts.length) return null;
  return (
    <Card
      eyebrow="HOSTING"
      right={
        canManage && (
          <View style={headButton}>
            <Button
              small
              variant="quiet"
              icon="plus"
              label="MANAGE"
              accessibilityLabel="Manage co-hosts"
              onPress={onManage}
            />
          </View>
        )
      }
    >
      <Row wrap gap="s">
        {(host?.id || hostUserId) && <ParticipantChip person={host} isHost />}
        {cohosts.map((cohost) => (
          <ParticipantChip key={cohost.user_id} person={cohost} />
        ))}
      </Row>
    </Card>
  );
}

type ParticipantChipProps = {
  person: Pick<LiveParticipant, "username" | "avatar"> | null | undefined;
  isHost?: boolean;
};

function ParticipantChip({ person, isHost }: ParticipantChipProps) {
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  const name = authorName(person?.username, "anon");
  // Both colours are applied to the host alone: `ink` for border and text, `tint` for the ground.
  // A co-host's chip keeps the theme's plain colours.
  const { ink, tint } = markOf(theme, "amber");
  return (
    <View
      {...spoken(`${name}, ${isHost ? "host" : "co-host"}`)}
      style={[styles.chip, isHost && { borderColor: ink, backgroundColor: tint }]}
    >
      <PlayerAvatar username={person?.username} image={person?.avatar} size={22} />
      <Txt
        kind="small"
        weight="700"
        color={isHost ? ink : "text"}
        numberOfLines={1}
        style={styles.name}
      >
        {name}
      </Txt>
      <Txt kind="caption" weight="800" color={isHost ? ink : "textDim"}>
        {isHost ? "HOST" : "CO"}
      </Txt>
    </View>
  );
}

/**
 * Takes the theme as an argument since border and ground follow it. The width limit on the name
 * works with `numberOfLines={1}`: a long name is cut short instead of stretching the chip and
 * pushing the role away.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    chip: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.xs,
      padding: space.xs,
      paddingRight: space.s,
      borderRadius: radius.full,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.surfaceMuted,
    },
    name: { maxWidth: 120 },
  });
