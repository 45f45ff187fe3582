/*
 * Draws the head of the poster: a picture under a dark veil, then the tournament's own picture,
 * tags for day, place and field, the title, the phases in order and the players' avatars. The
 * exported component only sets the dark ground, and an inner one reads the theme and lays
 * everything out. Parts whose data is missing are left out one by one, so the head can be drawn
 * before the roster is there.
 */
import { StyleSheet, View } from "react-native";
import { fullImageUrl } from "@/api/images";
import type { Tournament, TournamentPlayer } from "@/api/records/tournaments";
import { plural } from "@/lib/labels";
import { Picture } from "@/platform/Picture";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { OnDarkGround, useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { formatTournamentDate } from "../status";
import { TournamentPicture } from "../TournamentPicture";
import { AvatarRing } from "./AvatarRing";
import type { DisplayPhase } from "./displayPhases";
import { getFormatColor } from "./formatColors";
import { PosterTag } from "./PosterTag";

type PosterHeroProps = {
  /**
   * Shown as it comes, so the caller applies the fallback for a nameless tournament first. It also
   * goes to the picture in place of the record's own name.
   */
  name: string;
  tournament: Tournament;
  phases: readonly DisplayPhase[];
  /** Missing until the roster is known. */
  players?: readonly TournamentPlayer[];
};

/** What is seen from across the room. */
export const PosterHero = (props: PosterHeroProps) => (
  <OnDarkGround>
    <Hero {...props} />
  </OnDarkGround>
);

/**
 * A component of its own, so that its theme hooks run beneath `OnDarkGround`. Called in
 * `PosterHero` itself, they would run above that wrapper and not be reached by it.
 */
function Hero({ name, tournament, phases, players }: PosterHeroProps) {
  const styles = useThemedStyles(makeStyles);
  const { avatar, poster_bg, date, location } = tournament;
  const background = fullImageUrl(poster_bg);
  const day = formatTournamentDate(date);
  // Stays undefined until the roster is known, which drops both the tag and its half of the line
  // under the title. An empty roster is still an array and is counted.
  const field = players && plural(players.length, "player");
  // The order matters: background, scrim and hairline are positioned absolutely and come first, so
  // that what follows is painted over them. Moving the scrim down would darken the words as well.
  return (
    <Column gap="l" style={styles.hero}>
      {background && <Picture source={background} style={styles.background} />}
      <View style={styles.scrim} />
      <View style={styles.hairline} />

      <View style={styles.picture}>
        <TournamentPicture tournament={{ avatar, name }} size={116} />
      </View>
      <Row wrap gap="s" justify="center">
        {day && <PosterTag>{day}</PosterTag>}
        {location && <PosterTag>{location}</PosterTag>}
        {field && <PosterTag color="accent">{field}</PosterTag>}
      </Row>
      <Column gap="s">
        <Txt
          role="heading"
          align="center"
          color="#FFFFFF"
          numberOfLines={3}
          maxFontSizeMultiplier={1.2}
          style={[styles.title, name.length > 36 && styles.longTitle]}
        >
          {name}
        </Txt>
        <Txt kind="label" color="textMuted" align="center">
          {[plural(phases.length, "phase"), field].filter(Boolean).join(" · ")}
        </Txt>
      </Column>
      <PhaseFlow phases={phases} />
      {players && players.length > 0 && <AvatarRing players={players} />}
    </Column>
  );
}

/**
 * Each arrow shares a row with the phase it leads to, so when the line wraps the two move
 * together. The first phase has no arrow.
 */
function PhaseFlow({ phases }: Pick<PosterHeroProps, "phases">) {
  const { theme } = useTheme();
  return (
    <Row wrap gap="s" justify="center">
      {phases.map(({ format, name }, index) => {
        // The plain function and not `useFormatColor`, since a hook may not be called in a loop
        // whose length can change. The theme is therefore read once, above.
        const { accent, tint } = getFormatColor(format, theme);
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: a phase is known by its place
          <Row key={index} gap="s" style={{ maxWidth: "100%" }}>
            {index > 0 && <Txt color="textMuted">→</Txt>}
            <PosterTag color={accent} fill={tint} format={format}>
              {name}
            </PosterTag>
          </Row>
        );
      })}
    </Row>
  );
}

/**
 * The 116 in `picture` is the size given to `TournamentPicture` and has to change with it; the
 * corner comes to 116 / 5 = 23.2. `longTitle` is laid over `title` for names of more than 36
 * characters and replaces only the font size and line height.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    hero: {
      // To the edges of the page.
      marginHorizontal: -space.l,
      paddingHorizontal: space.l,
      paddingVertical: space.xxl,
      backgroundColor: theme.bg,
      overflow: "hidden",
    },
    background: { ...StyleSheet.absoluteFill, opacity: 0.9 },
    scrim: { ...StyleSheet.absoluteFill, backgroundColor: "rgba(5, 8, 6, 0.62)" },
    hairline: {
      position: "absolute",
      top: 0,
      left: 32,
      right: 32,
      height: 1,
      backgroundColor: theme.accent,
    },
    picture: { alignSelf: "center", borderRadius: 116 / 5, backgroundColor: theme.bg },
    title: { fontSize: 40, lineHeight: 43, fontWeight: "900", letterSpacing: -0.8 },
    longTitle: { fontSize: 28, lineHeight: 32 },
  });
