/*
 * Draws a wide picture area with a row of marks on top. Picture and marks are both positioned
 * absolutely, so neither changes the height, which follows from the width and a cap. A session is
 * marked as either live or ended, and the other marks are added one by one as the entry calls for
 * them.
 */
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { fullImageUrl } from "@/api/images";
import type { LiveDirectoryEntry } from "@/api/records/live";
import { t } from "@/i18n/texts";
import { isLive } from "@/kit/live/liveSession";
import { Picture } from "@/platform/Picture";
import { inks } from "@/ui/colors";
import type { IconName } from "@/ui/glyphs";
import { IconSymbol } from "@/ui/IconSymbol";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { described } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";

const red = "#dc2626";
/**
 * Dark enough to keep light text readable on a bright picture, while some of the picture shows
 * through.
 */
const shade = "rgba(0,0,0,0.65)";

/** The stream's picture, else that of the last song, with the session's state on it. Dark in every theme. */
export function SessionHero({ entry }: { entry: LiveDirectoryEntry }) {
  const { session, last_play: play, is_following } = entry;
  // With `||`, an empty thumbnail counts as none and the song's background is tried. If that is
  // missing too, the emoji is drawn.
  const picture = fullImageUrl(session?.thumbnail_url || play?.background_url);
  // Checked by type further down, so that 0 viewers are shown as "0" while an unknown number shows
  // no mark.
  const viewers = session?.viewer_count;
  // On a phone held sideways, it would fill the screen, and its title be below.
  const maxHeight = 0.6 * useWindowDimensions().height;
  // At a width of 390 in a window 844 high, 16:9 gives about 219, well below the cap of 506.
  // Turned sideways, 844 wide would give about 475, and the cap cuts it to 234.
  return (
    <View style={[styles.hero, { maxHeight }]}>
      {picture ? (
        <Picture source={picture} style={styles.picture} />
      ) : (
        <Txt kind="display">{"\u{1F579}\uFE0F"}</Txt>
      )}
      <Row gap="xs" wrap style={styles.marks}>
        {isLive(session) ? (
          <Mark dot fill={red} text={t("live.live")} />
        ) : (
          <Mark color="#cbd5e1" text={t("live.ended")} />
        )}
        {!!is_following && <Mark color={inks.amber} text="★ Following" />}
        {!!session?.is_unlisted && (
          <Mark color={inks.amber} icon="lock.fill" text={t("live.unlisted")} />
        )}
        {isLive(session) && typeof viewers === "number" && (
          <View style={styles.end}>
            <Mark icon="person.fill" text={String(viewers)} label={`${viewers} watching`} />
          </View>
        )}
      </Row>
    </View>
  );
}

/**
 * `color` has to be a hex colour, while `fill` takes any string, as `shade` is written in rgba.
 */
type MarkProps = {
  text: string;
  label?: string;
  color?: `#${string}`;
  fill?: string;
  icon?: IconName;
  dot?: boolean;
};

/**
 * `label` is for a text that says too little when read aloud: "12" is shown, "12 watching" is the
 * description. Without a label the spread adds nothing.
 */
const Mark = ({ text, label, color = "#ffffff", fill = shade, icon, dot }: MarkProps) => (
  <View style={[styles.mark, { backgroundColor: fill }]}>
    {dot && <View style={styles.dot} />}
    {icon && <IconSymbol name={icon} size={12} color={color} />}
    <Txt {...(label && described(label))} kind="caption" weight="800" color={color} tabular>
      {text}
    </Txt>
  </View>
);

/**
 * `end` takes up the free space on its left, which moves the viewer count to the right edge of the
 * marks.
 */
const styles = StyleSheet.create({
  hero: {
    width: "100%",
    aspectRatio: 16 / 9,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "#0f172a",
  },
  picture: { position: "absolute", width: "100%", height: "100%", backgroundColor: "#000000" },
  marks: { position: "absolute", top: space.s, left: space.s, right: space.s },
  mark: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.xs,
    paddingHorizontal: space.s,
    paddingVertical: space.xxs,
    borderRadius: radius.full,
  },
  dot: { width: 6, height: 6, borderRadius: radius.full, backgroundColor: "#ffffff" },
  end: { marginLeft: "auto" },
});
