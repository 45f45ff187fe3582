/*
 * Sums up one pick as a card that opens the pick's own page. The same few values are used twice,
 * once for the texts on the card and once for a single spoken label, so a change to one usually
 * belongs in the other too. Parts that a pick lacks are left out of both.
 */
import { StyleSheet, View } from "react-native";
import type { SongOfWeekPick } from "@/api/records/songOfWeek";
import { ChartJacket } from "@/kit/chart/ChartJacket";
import { spokenChart } from "@/kit/chart/modes";
import { authorName } from "@/kit/people/authorName";
import { displayUsername } from "@/kit/people/systemAccount";
import { plural } from "@/lib/labels";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Card } from "@/ui/Card";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

/** Somebody's song of the week, on the home page. */
export function PickCard({ pick }: { pick: SongOfWeekPick }) {
  const styles = useThemedStyles(makeStyles);
  const { mode, level, username, caption, comment_count: count } = pick;
  const title = pick.song_title_snapshot || "Unknown";
  // False for a count that is missing or 0, which removes both the line on the card and its part
  // of the label. A count of 3 gives the text for three comments.
  const comments = typeof count === "number" && count > 0 && plural(count, "comment");
  // The order here is the order in which a screen reader says it. Missing parts stay in the list
  // as falsy values and are filtered out before joining, so a pick without a caption leaves no
  // stray comma.
  const said = [
    title,
    spokenChart(mode, level),
    username && `picked by ${displayUsername(username)}`,
    pick.is_challenge && "a challenge",
    caption,
    comments,
  ];
  // The tag lies inside the jacket's own `View` because it is positioned absolutely: placed
  // directly in the card, it would take the card's corner instead. Its text grows to 1.2 times at
  // most, so that large system text doesn't spread it over the jacket.
  return (
    <Card
      small
      role="link"
      label={said.filter(Boolean).join(", ")}
      onPress={() => openPath(links.songOfWeek(pick.id))}
      style={styles.card}
    >
      <View>
        <ChartJacket jacketUrl={pick.jacket_url_snapshot} mode={mode} level={level} size="wide" />
        {!!pick.is_challenge && (
          <View style={styles.tag}>
            <Txt kind="caption" weight="800" color="textOnAccent" maxFontSizeMultiplier={1.2}>
              CHALLENGE
            </Txt>
          </View>
        )}
      </View>
      <Txt kind="label" numberOfLines={1}>
        {title}
      </Txt>
      <Txt kind="small" color="accent" numberOfLines={1}>
        {authorName(username)}
      </Txt>
      {!!caption && (
        <Txt kind="small" color="textMuted" numberOfLines={2} style={styles.caption}>
          “{caption}”
        </Txt>
      )}
      {comments && (
        <Txt kind="caption" color="textDim">
          {comments}
        </Txt>
      )}
    </Card>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    card: {
      // The jacket's width, and the room around it.
      width: 144 + 2 * space.m + 2,
      gap: space.xs,
    },
    tag: {
      position: "absolute",
      top: space.xs,
      right: space.xs,
      paddingHorizontal: space.xs,
      borderRadius: radius.s / 2,
      backgroundColor: theme.accent,
    },
    caption: { fontStyle: "italic" },
  });
