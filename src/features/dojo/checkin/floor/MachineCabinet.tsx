/*
 * Draws a cabinet from plain views: the name on top, a screen between two strips of light, then
 * the controls, two pads and a foot. The first player lights the marquee, the strips, the screen
 * and one pad; the second lights the other pad. Whether the viewer is on it changes only the
 * frame, the body's background and the foot. The drawing takes no touches itself, which is left to
 * whoever places it.
 */
import { StyleSheet, View } from "react-native";
import Svg, { Path } from "react-native-svg";
import type { Checkin } from "@/api/records/venue";
import { inkOn, inks, thin } from "@/ui/colors";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { PadMini } from "./PadMini";
import { PlayerHead } from "./PlayerHead";

type MachineCabinetProps = {
  name: string;
  /**
   * The first two are drawn as heads and the rest are only counted, so the order decides who is
   * seen. It is empty for a free cabinet and also for a floor that isn't known yet; the caller
   * tells the two apart through `idleLabel`.
   */
  players: readonly Checkin[];
  /** The viewer is on it. */
  mine: boolean;
  /** On the screen of a free cabinet. */
  idleLabel?: string;
};

/** A cabinet with whoever is on it. It looks the same in each theme, as the real one does. */
export function MachineCabinet({ name, players, mine, idleLabel }: MachineCabinetProps) {
  const { theme } = useTheme();
  // The one colour taken from the theme. It rings the heads and colours the "+4", both of which
  // are drawn on the lit screen, so it is fitted to that background.
  const accent = inkOn(litScreen, theme.accent);
  // Six players leave four in `others`, shown as "+4". With one or two players `others` is empty
  // and the badge is left out. With none, `first` is undefined and the screen shows its idle text.
  const [first, second, ...others] = players;
  // One element used twice, so the strips left and right of the screen can't differ.
  const light = <View style={[styles.light, !!first && styles.lightOn]} />;
  return (
    <View style={[styles.body, mine && styles.mine]}>
      <View style={[styles.marquee, !!first && styles.marqueeLit]}>
        <Txt
          kind="caption"
          weight="800"
          color="#ffffff"
          align="center"
          numberOfLines={1}
          maxFontSizeMultiplier={1.2}
        >
          {name}
        </Txt>
      </View>
      <Row align="stretch" gap="xs" style={styles.middle}>
        {light}
        <View style={styles.bezel}>
          <View style={[styles.screen, !!first && styles.lit]}>
            {first ? (
              <>
                <StepZone />
                <Row gap="xs">
                  <PlayerHead player={first} accent={accent} />
                  {second && <PlayerHead player={second} accent={accent} />}
                  {others.length > 0 && (
                    <View style={[styles.more, { borderColor: accent }]}>
                      <Txt kind="caption" weight="800" color={accent} maxFontSizeMultiplier={1}>
                        +{others.length}
                      </Txt>
                    </View>
                  )}
                </Row>
              </>
            ) : (
              <Txt
                kind="eyebrow"
                color={thin(inks.amber, 0.75)}
                align="center"
                maxFontSizeMultiplier={1.2}
              >
                {idleLabel || "ZEVO IT UP"}
              </Txt>
            )}
          </View>
        </View>
        {light}
      </Row>
      <Row justify="center" gap="s">
        <View style={styles.reader} />
        <View style={[styles.start, { backgroundColor: "#ef4444" }]} />
        <View style={[styles.start, { backgroundColor: "#3b82f6" }]} />
        <View style={styles.reader} />
      </Row>
      <Row justify="center" gap="s" style={styles.pads}>
        <PadMini active={!!first} />
        <PadMini active={!!second} />
      </Row>
      <View style={[styles.foot, mine && styles.tag]}>
        {mine && (
          <Txt kind="caption" weight="800" color="#022c22" align="center" maxFontSizeMultiplier={1}>
            YOU'RE HERE
          </Txt>
        )}
      </View>
    </View>
  );
}

/**
 * Shared by the `lit` style and the accent's calculation, so a new screen colour reaches both. The
 * component can use it from above because it runs only after the module has loaded. `styles` reads
 * it during loading and therefore has to stay below this line.
 */
const litScreen = "#312e81";

/** Where the arrows of a song arrive. */
const StepZone = () => (
  <Svg width={91} height={13} viewBox="0 0 70 10">
    <Path
      fill="none"
      stroke="#c7d2fe"
      strokeOpacity={0.7}
      strokeWidth={1.6}
      strokeLinecap="round"
      strokeLinejoin="round"
      d="M2 3v5h5M2 8l6-6M17 7v-5h5M17 2l6 6M32 2h6v6h-6zM53 7v-5h-5M53 2l-6 6M68 3v5h-5M68 8l-6-6"
    />
  </Svg>
);

/**
 * The body's height follows from its width through `aspectRatio`, and `middle` takes whatever the
 * other rows leave. The foot is 18 high with or without its tag, so nothing moves when the viewer
 * arrives. Because this space is fixed, the texts above limit how far they grow with the phone's
 * font size. `overflow: "hidden"` trims the marquee and the tag to the rounded corners.
 */
const styles = StyleSheet.create({
  body: {
    aspectRatio: 0.85,
    gap: space.xs,
    borderRadius: radius.m,
    borderWidth: 2,
    borderColor: "#334155",
    backgroundColor: "#0f172a",
    overflow: "hidden",
  },
  mine: { borderColor: inks.green, backgroundColor: "#0f2431" },
  marquee: { paddingHorizontal: space.s, paddingVertical: space.xs, backgroundColor: "#1e293b" },
  marqueeLit: { backgroundColor: "#be185d" },
  middle: { flex: 1, paddingHorizontal: space.xs },
  light: { width: 3, borderRadius: radius.full, backgroundColor: "#334155" },
  lightOn: { backgroundColor: "#f472b6" },
  bezel: {
    flex: 1,
    padding: space.xxs,
    borderRadius: radius.s,
    backgroundColor: "#000000",
  },
  screen: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: space.xs,
    borderRadius: radius.s,
    backgroundColor: "#1e1b4b",
    overflow: "hidden",
  },
  lit: { justifyContent: "space-evenly", backgroundColor: litScreen },
  more: {
    width: 22,
    height: 22,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.full,
    borderWidth: 1,
  },
  reader: { width: 14, height: 5, borderRadius: radius.full, backgroundColor: "#475569" },
  start: { width: 8, height: 8, borderRadius: radius.full },
  pads: { paddingHorizontal: space.l },
  foot: { height: 18, justifyContent: "center" },
  tag: { backgroundColor: "rgba(16, 185, 129, 0.85)" },
});
