/*
 * Stacks the whole head of a profile: backdrop, identity, description, actions, counts and badges.
 * The player comes in ready from the page and is passed down, along with openTab for the parts
 * that lead to a tab. Who is looking decides the actions: the owner gets OwnActions, another
 * signed-in user gets OtherPlayerActions, and a signed-out visitor gets neither. A block on the
 * player adds a notice that can lift it, both through the moderation context.
 */
import { StyleSheet } from "react-native";
import { fullImageUrl } from "@/api/images";
import { useModeration } from "@/kit/moderation/ModerationProvider";
import { Picture } from "@/platform/Picture";
import { useAuth } from "@/shell/session";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Column } from "@/ui/Row";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useColor, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import type { ProfileHead } from "../profilePage";
import { Badges } from "./Badges";
import { Counts } from "./Counts";
import { Identity } from "./Identity";
import { OtherPlayerActions } from "./OtherPlayerActions";
import { OwnActions } from "./OwnActions";

/** Who the player is, and what the user can do with them. */
export function ProfileHeader({ player, readAt, isOwn, openTab }: ProfileHead) {
  const { user } = useAuth();
  const { hasBlocked } = useModeration();
  // Without a profile_hero there is no backdrop, and Identity is told so, because its avatar moves
  // up over the picture's lower edge only when there is one.
  const backdrop =
    player.profile_hero && fullImageUrl(`/revaru-assets/habitats/${player.profile_hero}`);
  return (
    <Column gap="m" style={{ paddingTop: space.m }}>
      <Column gap="s">
        {backdrop && <Picture source={backdrop} style={styles.backdrop} />}
        <Identity player={player} readAt={readAt} openTab={openTab} onBackdrop={!!backdrop} />
      </Column>
      {!!player.description && <Txt>{player.description}</Txt>}
      {isOwn ? <OwnActions userId={player.id} /> : user && <OtherPlayerActions player={player} />}
      {!isOwn && hasBlocked(player.id) && <Blocked id={player.id} />}
      <Counts player={player} openTab={openTab} />
      <Badges player={player} />
    </Column>
  );
}

/**
 * The whole notice is the button. It disappears once hasBlocked turns false for this id, so it
 * needs no state of its own.
 */
function Blocked({ id }: { id: string }) {
  // The icon takes a colour value, while Txt takes the name of one, so the name is resolved here.
  const ink = useColor()("danger");
  const styles = useThemedStyles(makeStyles);
  const { unblock } = useModeration();
  return (
    <Press label="Unblock this account" onPress={() => void unblock(id)} style={styles.blocked}>
      <IconSymbol name="nosign" size={14} color={ink} />
      <Txt kind="small" color="danger" style={{ flex: 1 }}>
        You blocked this account. Their posts and messages are hidden. Tap to unblock.
      </Txt>
    </Press>
  );
}

const styles = StyleSheet.create({
  backdrop: { width: "100%", height: 92, marginBottom: space.s, borderRadius: radius.l },
});

/**
 * Kept apart from the styles above because these colours depend on the theme. Inside Blocked the
 * name "styles" means this set and hides the outer one.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    blocked: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.s,
      minHeight: touchSize,
      padding: space.m,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.dangerBorder,
      backgroundColor: theme.dangerBg,
    },
  });
