/*
 * Draws a rail of small badges, first one for each achievement series and then one for each group.
 * The achievements come from a query and pass through badgesOf, while the groups come with the
 * player. Pressing an achievement stores it as the opened one, which mounts AchievementSheet with
 * the full list; closing the sheet clears it again. Group badges only show and cannot be pressed.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { fullImageUrl } from "@/api/images";
import type { EarnedAchievement, PlayerProfile } from "@/api/records/profile";
import { Picture } from "@/platform/Picture";
import { Press } from "@/ui/Press";
import { Rail } from "@/ui/Rail";
import { radius } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { usePageQuery } from "@/ui/usePageQuery";
import { achievementsQuery } from "../queries";
import { AchievementSheet } from "./AchievementSheet";
import { badgesOf } from "./achievements";

/** What the player has earned, and the groups they belong to. */
export function Badges({ player }: { player: PlayerProfile }) {
  // Until the query has data the list is empty, so a player without groups has no rail at first
  // and gets it when the achievements arrive.
  const { data: achievements = [] } = usePageQuery(achievementsQuery(player.id));
  // Keeps the achievement itself, with undefined for a closed sheet. The sheet's list comes from
  // the query, so it can change under an open sheet while this one stays as it was pressed.
  const [opened, setOpened] = useState<EarnedAchievement>();
  const badges = badgesOf(achievements);
  const groups = player.group_badges ?? [];
  // Has to stay below the hooks, which must run in the same order on each render.
  if (badges.length + groups.length === 0) return null;
  return (
    <>
      <Rail>
        {badges.map((badge) => (
          <Press
            key={`${badge.series_id} ${badge.tier_id} ${badge.name}`}
            label={`Achievement: ${badge.name || "unnamed"}`}
            hitSlop={6}
            onPress={() => setOpened(badge)}
          >
            <Badge image={badge.image} letters="🏅" />
          </Press>
        ))}
        {groups.map(({ id, name, image }) => (
          <View key={String(id)} accessible role="img" aria-label={name || "Group"}>
            <Badge image={image} letters={[...(name || "·")].slice(0, 2).join("")} />
          </View>
        ))}
      </Rail>
      {opened && (
        <AchievementSheet
          achievement={opened}
          achievements={achievements}
          onClose={() => setOpened(undefined)}
        />
      )}
    </>
  );
}

/**
 * The box has a fixed size, so the letters do not grow with the system's font setting. For a group
 * they are its first two characters, "Te" for "Team", split by code point so that an emoji's
 * surrogate pair is not cut in half.
 */
function Badge({ image, letters }: { image?: string | null; letters: string }) {
  const styles = useThemedStyles(makeStyles);
  const picture = fullImageUrl(image);
  return (
    <View style={styles.badge}>
      {picture ? (
        <Picture source={picture} contentFit="contain" style={styles.picture} />
      ) : (
        <Txt kind="label" weight="800" allowFontScaling={false}>
          {letters}
        </Txt>
      )}
    </View>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    badge: {
      width: 32,
      height: 32,
      alignItems: "center",
      justifyContent: "center",
      borderRadius: radius.s,
      backgroundColor: theme.surfaceMuted,
      overflow: "hidden",
    },
    picture: { width: "100%", height: "100%" },
  });
