/*
 * Lays out the top row of a profile: the avatar, the name with the facts under it, and the rating
 * at the end. Most of it is read straight from the player; only the live mark waits for a query of
 * its own. Picture chooses what fills the round frame, and Facts joins whatever details exist into
 * at most two texts. The row's alignment and the avatar's style both depend on whether there is a
 * backdrop above.
 */
import { StyleSheet, View } from "react-native";
import { fullImageUrl } from "@/api/images";
import type { PlayerProfile } from "@/api/records/profile";
import { authorName } from "@/kit/people/authorName";
import { formatMemberSince, getAge, getCountryFlag, getGenderSymbol } from "@/lib/people";
import { Avatar } from "@/ui/Avatar";
import { DefaultAvatar } from "@/ui/DefaultAvatar";
import { rowWords } from "@/ui/ItemRow";
import { Pill } from "@/ui/Pill";
import { Column, Row } from "@/ui/Row";
import { radius } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { usePageQuery } from "@/ui/usePageQuery";
import type { ProfileHead } from "../profilePage";
import { liveHeaderQuery } from "../queries";
import { Rating } from "./Rating";

/**
 * Sets the frame and the Avatar inside it, so the two stay the same size.
 */
const avatarSize = 64;

type IdentityProps = Pick<ProfileHead, "player" | "readAt" | "openTab"> & {
  /** The avatar needs a ring to stand out. */
  onBackdrop: boolean;
};

/**
 * On a backdrop the row aligns to its top, so that the negative margin lifts the avatar alone and
 * the words stay below the picture.
 */
export function Identity({ player, readAt, openTab, onBackdrop }: IdentityProps) {
  const { theme } = useTheme();
  const { username, nationality, gender } = player;
  // Undefined until it has loaded, and the pill then stays away.
  const { data: live } = usePageQuery(liveHeaderQuery(player.id));
  return (
    <Row gap="m" align={onBackdrop ? "flex-start" : "flex-end"} wrap>
      <View
        style={[styles.avatar, onBackdrop && [styles.onEdge, { borderColor: theme.bg }]]}
        aria-hidden
      >
        <Picture player={player} />
      </View>
      <Column gap="xxs" style={styles.words}>
        <Row gap="xs" wrap>
          <Txt kind="heading" weight="800" role="heading" numberOfLines={1}>
            {[getCountryFlag(nationality), authorName(username), getGenderSymbol(gender)]
              .filter(Boolean)
              .join(" ")}
          </Txt>
          {live?.active_session && <Pill color="success">● LIVE</Pill>}
        </Row>
        <Facts player={player} />
      </Column>
      <Rating player={player} readAt={readAt} openTab={openTab} />
    </Row>
  );
}

/** Whoever plays without a picture of their own gets the little walker, and the others their letter. */
function Picture({ player }: { player: PlayerProfile }) {
  const { avatar, username, pumbility } = player;
  // A rating that is null, missing or not a number fails this test and falls through to the
  // letter. The walker is asked for at 88 in a frame of 64, which centres it and clips what
  // reaches over the edge.
  if (!fullImageUrl(avatar) && Number(pumbility) > 0) return <DefaultAvatar size={88} />;
  return <Avatar image={avatar} size={avatarSize} letterOf={username || "?"} />;
}

function Facts({ player }: { player: PlayerProfile }) {
  const { skill_title, show_age, date_of_birth, created_at } = player;
  // Undefined stands for an age that must not be shown. The test below compares with undefined
  // instead of truth, so an age of 0 would still be written.
  const age = show_age ? getAge(date_of_birth) : undefined;
  // Missing parts drop out together with their separator: "Expert" and 20 give "Expert · 20 yo",
  // shown in capitals, and "Expert" alone has no dot.
  const skill = [skill_title, age !== undefined && `${age} yo`].filter(Boolean).join(" · ");
  const place = [player.location_city, player.location_country].filter(Boolean).join(", ");
  const since = created_at && formatMemberSince(created_at);
  return (
    <>
      {!!skill && (
        <Txt kind="caption" weight="700" color="textMuted" numberOfLines={1}>
          {skill.toUpperCase()}
        </Txt>
      )}
      {!!(place || since) && (
        <Txt kind="caption" color="textDim" numberOfLines={2}>
          {[place, since].filter(Boolean).join(" · ")}
        </Txt>
      )}
    </>
  );
}

/**
 * React Native counts a border as part of the width, so the ring of 3 leaves 58 of the 64 for the
 * picture.
 */
const styles = StyleSheet.create({
  avatar: {
    width: avatarSize,
    height: avatarSize,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.full,
    overflow: "hidden",
  },
  // On the backdrop's lower edge, with the words below.
  // In a row that wraps, phones keep the margin only of what is stretched.
  onEdge: { alignSelf: "stretch", marginTop: -40, borderWidth: 3 },
  // With large letters the rating goes below.
  words: { ...rowWords, flexBasis: 140 },
});
