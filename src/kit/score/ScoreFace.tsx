/*
 * Draws the card of a play in layers: the song's picture at the top edge, a veil that fades it
 * out, and then the head, the result, the marks, the previous score and the judgement counts. Most
 * figures come ready from `facts`, while the raw play supplies the break flag, the plate, the old
 * grade and the counts. A part without data draws nothing, so a sparse play gives a shorter card.
 * The break flag changes several parts at once: the score gives way to words, and the grade and
 * rating disappear.
 */
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { fullImageUrl } from "@/api/images";
import type { Play } from "@/api/records/plays";
import { fmtNum } from "@/lib/figures";
import { Picture } from "@/platform/Picture";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { getGradeTier, TIER_COLORS } from "../grade/grades";
import { PlateBadge } from "../grade/PlateBadge";
import { GradeChrome } from "./GradeChrome";
import { JudgmentGrid } from "./JudgmentGrid";
import { ScoreHead } from "./ScoreHead";
import type { ScoreFacts } from "./scoreFacts";

/**
 * A colour name for `Txt`, unlike the plain hex value below; both go through its `color`.
 */
const riseColor = "emerald";
const fallColor = "#fda4af";

type ScoreFaceProps = {
  play: Play;
  facts: ScoreFacts;
  onOpenChart: () => void;
  onReplay?: () => void;
};

/** The card itself: the play on top of its song's picture. */
export function ScoreFace({ play, facts, onOpenChart, onReplay }: ScoreFaceProps) {
  // Without a picture the veil is left out as well, and `ScoreHead` is told not to be tall.
  const jacket = fullImageUrl(play.jacket_url);
  return (
    <View style={styles.card}>
      {jacket && (
        <View style={styles.picture}>
          <Picture source={jacket} fadeMs={150} style={styles.jacket} />
          <View style={styles.veil} />
        </View>
      )}
      <ScoreHead
        play={play}
        facts={facts}
        onOpenChart={onOpenChart}
        onReplay={onReplay}
        tall={!!jacket}
      />
      <Column gap="s">
        <Row justify="space-between" gap="s">
          <Result broken={!!play.is_stage_break} score={facts.score} />
          {!play.is_stage_break && <GradeChrome rawGrade={facts.grade} score={facts.score} />}
        </Row>
        <Marks play={play} facts={facts} />
        {facts.previous && <Previous play={play} previous={facts.previous} />}
      </Column>
      <JudgmentGrid data={play} />
    </View>
  );
}

/**
 * Shows either the points or the words "STAGE BREAK", never both, so a broken play's points can't
 * be read here.
 */
function Result({ broken, score }: { broken: boolean; score: number }) {
  // Leaves room for the grade next to a full score, whatever the text size. Browsers don't shrink text to fit.
  const largest = Math.min(44, useWindowDimensions().width / 10);
  // A window 360 wide gives a size of 36, and from 440 on it stays at 44. "STAGE BREAK" is longer
  // than a score, so it gets 80% of that, 28.8 at 360, and drops the tight letter spacing. Font
  // scaling is off because the size already follows the window.
  return (
    <Txt
      allowFontScaling={false}
      numberOfLines={1}
      adjustsFontSizeToFit
      tabular={!broken}
      color={broken ? fallColor : "#fff"}
      style={[
        styles.score,
        broken ? { fontSize: largest * 0.8, letterSpacing: 0 } : { fontSize: largest },
      ]}
    >
      {broken ? "STAGE BREAK" : fmtNum(score)}
    </Txt>
  );
}

/** The plate, and the play's rating points. */
function Marks({ play, facts }: Pick<ScoreFaceProps, "play" | "facts">) {
  // A broken play shows no rating, even if its record carries points.
  const rated = !play.is_stage_break && facts.pumbility > 0;
  // With neither plate nor rating there is no row at all; an empty one would still take up a gap
  // in the column.
  if (!facts.plateName && !rated) return null;
  const rating = fmtNum(facts.pumbility, 2);
  return (
    <Row gap="s" wrap>
      {facts.plateName && (
        <Row gap="s" {...spoken(facts.plateName)}>
          <PlateBadge plate={play.plate} size="sm" />
          <Txt kind="small" weight="700">
            {facts.plateName}
          </Txt>
        </Row>
      )}
      {rated && (
        <View {...spoken(`PUMBILITY ${rating}`)} style={styles.rating}>
          <Txt kind="caption" weight="800" color="textMuted">
            PUMBILITY
          </Txt>
          <Txt kind="small" weight="800" tabular>
            {rating}
          </Txt>
        </View>
      )}
    </Row>
  );
}

/**
 * `previous` is false when there is no earlier score. The caller checks that first, so the type
 * here can rule it out.
 */
type PreviousProps = { play: Play; previous: Exclude<ScoreFacts["previous"], false> };

function Previous({ play, previous }: PreviousProps) {
  // The old grade's colour is worked out from the old score, not the current one, so that the two
  // belong together.
  const { score, gradeLabel, delta } = previous;
  // Becomes false for an unchanged score, which hides the figure instead of showing a 0. Only a
  // rise has its sign added here: 1500 gives "+1,500".
  const change = delta !== 0 && (delta > 0 ? "+" : "") + fmtNum(delta);
  return (
    <Row gap="s" accessible>
      <Txt kind="small" color="textMuted" tabular>
        Prev {fmtNum(score)}{" "}
        <Txt kind="small" weight="800" color={TIER_COLORS[getGradeTier(play.old_grade, score)]}>
          {gradeLabel}
        </Txt>
      </Txt>
      {change && (
        <Txt kind="label" weight="800" color={delta > 0 ? riseColor : fallColor} tabular>
          {change}
        </Txt>
      )}
    </Row>
  );
}

/**
 * The picture is the card's first child and positioned absolutely, so it takes no space and lies
 * under the rest; `overflow` cuts it to the rounded corners. At 16:9 a width of 320 gives it a
 * height of 180. The veil ends in the card's own background, #0f1a2d, which is also the
 * rgb(15,26,45) of its other stops: change them together.
 */
const styles = StyleSheet.create({
  card: {
    alignSelf: "stretch",
    gap: space.l,
    padding: space.l,
    borderRadius: radius.xl,
    borderWidth: 1,
    borderColor: "rgba(255,255,255,0.16)",
    backgroundColor: "#0f1a2d",
    boxShadow: "0 20px 48px rgba(0,0,0,0.55)",
    overflow: "hidden",
  },
  jacket: { width: "100%", height: "100%" },
  picture: { position: "absolute", top: 0, left: 0, right: 0, aspectRatio: 16 / 9 },
  // Fades into the card's colour, so that the picture has no lower edge.
  veil: {
    ...StyleSheet.absoluteFill,
    backgroundImage: "linear-gradient(rgba(15,26,45,0.1), rgba(15,26,45,0.55) 50%, #0f1a2d)",
  },
  score: { flexShrink: 1, lineHeight: 52, fontWeight: "900", letterSpacing: -1 },
  rating: {
    marginLeft: "auto",
    flexDirection: "row",
    alignItems: "center",
    gap: space.xs,
    paddingHorizontal: space.s,
    paddingVertical: space.xxs,
    borderRadius: radius.full,
    backgroundColor: "rgba(255,255,255,0.12)",
  },
});
