/*
 * Draws the podium of one award category: its label, the winner in large, and the other places as
 * small rows. Both parts are optional, so a category may show either one alone. Names and pictures
 * come from the snapshots stored with the award.
 */
import { StyleSheet, View } from "react-native";
import type { WeeklyChallengeAward } from "@/api/records/weeklyChallenges";
import { authorName } from "@/kit/people/authorName";
import { PersonRow } from "@/kit/people/PersonRow";
import { PlayerAvatar } from "@/kit/people/PlayerAvatar";
import { fmtNum } from "@/lib/figures";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Card } from "@/ui/Card";
import { inks, thin } from "@/ui/colors";
import { Press } from "@/ui/Press";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import type { AwardCategory } from "../week";
import { PlaceMark } from "./PlaceMark";

/**
 * Winner and others arrive already separated in the category; nothing is sorted here. The wrapper
 * around the others is left out when there are none, so it adds no empty child to the card.
 */
export const PodiumCard = ({ category }: { category: AwardCategory }) => (
  <Card style={styles.card}>
    <Txt kind="eyebrow" color="amber" align="center">
      {category.label.toUpperCase()}
    </Txt>
    {category.winner && <Winner award={category.winner} />}
    {category.others.length > 0 && (
      <View>
        {category.others.map((award) => (
          <RunnerUp key={`${award.rank} ${award.user_id}`} award={award} />
        ))}
      </View>
    )}
  </Card>
);

function Winner({ award }: { award: WeeklyChallengeAward }) {
  // Profiles are opened by name. Without one onPress is undefined, and the winner is still shown
  // but leads nowhere.
  const { username_snapshot: name, avatar_snapshot: avatar, points } = award;
  return (
    <Press
      role="link"
      onPress={name ? () => openPath(links.profile({ name })) : undefined}
      style={styles.winner}
    >
      <View style={styles.ring}>
        <PlayerAvatar username={name} image={avatar} size={68} />
        <Txt kind="title" style={styles.crown}>
          👑
        </Txt>
      </View>
      <Txt kind="heading" numberOfLines={1}>
        {authorName(name)}
      </Txt>
      <Txt kind="title" color="amber" tabular>
        {fmtNum(points)}
        <Txt kind="small" color="textMuted">
          {" pts"}
        </Txt>
      </Txt>
    </Press>
  );
}

/**
 * A missing name is written as "anonymous", while `person` still receives the bare snapshot.
 */
const RunnerUp = ({ award }: { award: WeeklyChallengeAward }) => (
  <PersonRow
    person={{ username: award.username_snapshot, avatar: award.avatar_snapshot }}
    size={24}
    gap="s"
    left={<PlaceMark rank={award.rank} />}
    name={award.username_snapshot || "anonymous"}
    right={
      <Txt kind="small" weight="700" tabular>
        {fmtNum(award.points)}
      </Txt>
    }
  />
);

/**
 * One base colour for the card's border, its gradient and the winner's ring, so they change
 * together.
 */
const gold = inks.amber;

/**
 * The gradient ends in the same gold at zero opacity, 65% of the way along, so it fades without
 * shifting in hue. The crown is positioned absolutely with negative offsets: it hangs over the
 * ring's upper right edge and takes no room from the picture.
 */
const styles = StyleSheet.create({
  card: {
    width: 230,
    borderColor: thin(gold, 0.35),
    backgroundImage: `linear-gradient(${thin(gold, 0.16)}, ${thin(gold, 0)} 65%)`,
  },
  winner: { alignItems: "center", gap: space.xxs },
  ring: { padding: 3, borderRadius: radius.full, borderWidth: 2, borderColor: gold },
  crown: { position: "absolute", top: -12, right: -6, transform: [{ rotate: "20deg" }] },
});
