/*
 * Draws a chart's head: jacket, title, artist, short facts and level. It copes with partial facts,
 * since it may be drawn before the full record has loaded, and leaves out what is empty or zero.
 * The plays-like tag depends on a tier setting, and pressing it offers to turn that setting off.
 */
import { StyleSheet, View } from "react-native";
import { fullImageUrl } from "@/api/images";
import { playsLikeLabel, playsLikeSentence } from "@/kit/chart/playsLike";
import { RoundLevel } from "@/kit/chart/RoundLevel";
import { updateTierSettings, useTierSettings } from "@/kit/chart/useTierSettings";
import { Picture } from "@/platform/Picture";
import { confirmAction } from "@/ui/dialogs";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { font, radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { lengthLabel } from "./chart";
import type { ChartFacts } from "./clean";

/**
 * The setting is written only in the callback given to confirmAction, not by the press itself. It
 * is the same showPlaysLike that HeaderCard reads.
 */
const hidePlaysLike = () =>
  confirmAction(
    "Hide plays-like tags?",
    "The measured level stops showing beside chart levels on every screen. Turn it back on in Tiers settings.",
    () => updateTierSettings({ showPlaysLike: false }),
    { confirmLabel: "Hide" },
  );

export function HeaderCard({ chart }: { chart: ChartFacts }) {
  // An empty artist, a zero bpm and level 0 all mean unknown here. The checks below turn them into
  // booleans, because React Native can't draw a bare 0 or text outside a Text.
  const { title, artist, mode, level, plays_like, bpm, duration_seconds, jacket_url } = chart;
  const { settings } = useTierSettings();
  const jacket = fullImageUrl(jacket_url);
  // 125 gives "2:05"; a missing length, a zero or a number sent as text gives undefined and no
  // tag.
  const length = lengthLabel(duration_seconds);
  const playsLike = settings.showPlaysLike && playsLikeLabel(level, plays_like);
  // Later children are painted over earlier ones, so the order must stay picture, veil, text. The
  // veil darkens towards the bottom, where flex-end puts the text.
  return (
    <View style={styles.card}>
      {jacket && <Picture source={jacket} style={StyleSheet.absoluteFill} />}
      <View style={styles.veil} />
      <Row gap="m" align="flex-end">
        <Column fill gap="xs">
          <Txt kind="title" color="#fff" numberOfLines={2} role="heading">
            {title}
          </Txt>
          {artist !== "" && (
            <Txt kind="small" color={dimWhite} numberOfLines={1}>
              {artist}
            </Txt>
          )}
          <Row gap="xs" wrap style={styles.facts}>
            {!!bpm && <Fact text={`${bpm} BPM`} />}
            {length && <Fact text={length} />}
            {playsLike && (
              <Press
                label={`${playsLikeSentence(mode, level, plays_like)}. Tap to hide plays-like tags.`}
                hitSlop={space.m}
                onPress={hidePlaysLike}
              >
                <Fact text={`≈ ${playsLike}`} />
              </Press>
            )}
          </Row>
        </Column>
        {level > 0 && <RoundLevel mode={mode} level={level} />}
      </Row>
    </View>
  );
}

const Fact = ({ text }: { text: string }) => (
  <View style={styles.fact}>
    <Txt kind="caption" weight="700" color="#fff" tabular>
      {text}
    </Txt>
  </View>
);

/**
 * The card keeps its own dark background in every theme, so its text colours are fixed too.
 */
const dimWhite = "rgba(255,255,255,0.78)";

const styles = StyleSheet.create({
  card: {
    minHeight: 212,
    justifyContent: "flex-end",
    padding: space.l,
    borderRadius: radius.l,
    backgroundColor: "#101a2c",
    overflow: "hidden",
  },
  veil: {
    ...StyleSheet.absoluteFill,
    backgroundImage: "linear-gradient(rgba(4,8,14,0.1), rgba(4,8,14,0.45) 45%, rgba(4,8,14,0.92))",
  },
  // Reserves the room while the facts load, so that the title doesn't move.
  facts: { minHeight: font.caption.lineHeight + 2 * space.xxs },
  fact: {
    paddingHorizontal: space.s,
    paddingVertical: space.xxs,
    borderRadius: radius.full,
    backgroundColor: "rgba(255,255,255,0.18)",
  },
});
