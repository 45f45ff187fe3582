/*
 * Draws one podium row, for the main and the co-op division alike: rank, avatar, name, points and
 * clears. It reads the field names of an award, so co-op places have to pass through coopPlacing
 * first.
 */
import { StyleSheet, View } from "react-native";
import type { WeeklyChallengeAward } from "@/api/records/weeklyChallenges";
import { Avatar } from "@/ui/Avatar";
import { ItemRow } from "@/ui/ItemRow";
import { radius } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { pointsLabel } from "./placing";

/**
 * Keys are unknown so that any rank can be looked up unchecked. All but the numbers 1 to 3 find
 * nothing and get the dim colour; two players tied at rank 2 both get the second one.
 */
const rankColors = new Map<unknown, string>([
  [1, "#FFC400"],
  [2, "#c0c0c0"],
  [3, "#cd7f32"],
]);

/** A player's place in the week, with points and clears. */
export function PodiumRow({ placing }: { placing: WeeklyChallengeAward }) {
  const { theme } = useTheme();
  const { rank, username_snapshot, avatar_snapshot, clears } = placing;
  return (
    <ItemRow
      gap="s"
      left={
        <View style={[styles.badge, { backgroundColor: rankColors.get(rank) ?? theme.textDim }]}>
          <Txt kind="caption" weight="800" color="#050505" maxFontSizeMultiplier={1.2}>
            #{rank}
          </Txt>
        </View>
      }
      picture={<Avatar image={avatar_snapshot} size={28} />}
      title={username_snapshot || "unknown"}
      line={`${pointsLabel(placing)} · ${clears ?? 0} clears`}
    />
  );
}

/**
 * The badge has a fixed size, which is why its text may grow by no more than 1.2 with the system's
 * font setting.
 */
const styles = StyleSheet.create({
  badge: {
    width: 24,
    height: 24,
    borderRadius: radius.s,
    alignItems: "center",
    justifyContent: "center",
  },
});
