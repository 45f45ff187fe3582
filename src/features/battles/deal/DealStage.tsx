/*
 * Shows a chart as the top card of a deck and deals it whenever the id of `song` changes. An
 * effect compares that id with the last one dealt and tells the deck to deal or to lie still,
 * while the deck from `createDeck` owns the animated values and the taps. Rendering only maps
 * those values to styles: four flying backs, the card with its two sides, and a ring that flashes
 * on landing. The sides are turned 180 degrees apart and hide their backs, so just one is seen at
 * a time.
 */
import { useEffect, useRef, useState } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { CardBack } from "@/kit/cards/CardBack";
import { ChartCard } from "@/kit/cards/ChartCard";
import type { CardChart } from "@/kit/cards/chartCards";
import { usePulse } from "@/kit/cards/usePulse";
import { successTap } from "@/platform/haptics";
import { useReduceMotion } from "@/platform/reduceMotion";
import { radius } from "@/ui/scale";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { createDeck } from "./deck";
import type { RiffleCard } from "./riffle";

type DealStageProps = {
  /** Dealt whenever its id changes. Without a song the deck shows its back. */
  song?: CardChart | null;
  /**
   * Also the height, as the stage is square.
   */
  width: number;
  /** Lets four cards fly off the deck first. */
  ceremony?: boolean;
  /** Somebody waits for a card. */
  pending?: boolean;
  /** Also deals the card that is there from the start. */
  animateOnMount?: boolean;
};

/** One chart, dealt from a deck. */
export function DealStage(props: DealStageProps) {
  const { song, width, ceremony = false, pending = false, animateOnMount = false } = props;
  const styles = useThemedStyles(makeStyles);
  const reduceMotion = useReduceMotion();
  const pulse = usePulse(pending && !reduceMotion);
  // Created once and kept, so the movements survive each render. A song that is there at the start
  // lies face up, unless it is to be dealt.
  const [deck] = useState(() => createDeck(!!song && !animateOnMount));
  // What the face shows. It follows `song` from within the effect, together with the deal, and not
  // for a new record of the same card.
  const [shown, setShown] = useState(song);
  // Starting with undefined makes a first song look new to the effect, which then deals it.
  const dealtId = useRef(animateOnMount ? undefined : song?.id);

  useEffect(() => {
    // Callers that poll pass a new record for the same card each time.
    if (song?.id === dealtId.current) return;
    // Noted before the deal, so when `ceremony` or `reduceMotion` changes later, the effect runs
    // again but stops at the check above. Taking the song away clears it, so the same card can be
    // dealt once more.
    dealtId.current = song?.id;
    setShown(song);
    if (!song) deck.lay("back");
    else if (!reduceMotion) deck.deal(ceremony);
    else {
      // Without movement there is no landing to give the tap, so it is given here.
      deck.lay("face");
      successTap();
    }
  }, [song, ceremony, reduceMotion, deck]);

  // On unmount this clears the taps that are still to come, which would otherwise be felt after
  // the stage is gone.
  useEffect(() => deck.stop, [deck]);

  // Grows the card by 2.8% at most. It is multiplied with `pop`, so the pulse and the deal can
  // both scale the card without overwriting each other.
  const swell = pulse.interpolate({ inputRange: [0, 1], outputRange: [1, 1.028] });
  return (
    <View style={{ width, height: width, alignSelf: "center" }}>
      {deck.riffle.map(({ card, progress }) => (
        <Animated.View key={card.place} style={[styles.layer, flight(card, progress, width)]}>
          <CardBack size={width} />
        </Animated.View>
      ))}
      <Animated.View
        style={[styles.layer, { transform: [{ scale: Animated.multiply(deck.pop, swell) }] }]}
      >
        <Animated.View style={[styles.side, turn(deck.flip, 0)]}>
          <CardBack size={width} />
        </Animated.View>
        <Animated.View style={[styles.side, turn(deck.flip, 180)]}>
          <ChartCard song={shown} width={width} state="live" />
        </Animated.View>
      </Animated.View>
      <Animated.View style={[styles.layer, styles.ring, flash(deck.ring)]} />
    </View>
  );
}

/**
 * Distances grow with the width: at 100 the last card, with `up` 0.77, `right` 0.31 and `turn` 21,
 * ends 77 higher, 31 to the right and turned by 21 degrees. It is fully faded by then.
 */
const flight = ({ up, right, turn }: RiffleCard, progress: Animated.Value, width: number) => {
  const to = <T extends number | string>(rest: T, end: T) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [rest, end] });
  return {
    opacity: progress.interpolate({ inputRange: [0, 0.55, 1], outputRange: [0.9, 0.5, 0] }),
    transform: [
      { translateX: to(0, width * right) },
      { translateY: to(0, -width * up) },
      { rotate: to("0deg", `${turn}deg`) },
      { scale: to(1, 0.94) },
    ],
  };
};

/** One side of the card, which starts out turned by that many degrees. */
const turn = (flip: Animated.Value, from: number) => ({
  transform: [
    { perspective: 900 },
    {
      rotateY: flip.interpolate({
        inputRange: [0, 1],
        outputRange: [`${from}deg`, `${from + 180}deg`],
      }),
    },
  ],
});

/**
 * Invisible at 0 and at 1, so the ring needs no reset after its flash. It is brightest at 15% of
 * the way.
 */
const flash = (ring: Animated.Value) => ({
  opacity: ring.interpolate({ inputRange: [0, 0.15, 1], outputRange: [0, 0.85, 0] }),
  transform: [{ scale: ring.interpolate({ inputRange: [0, 1], outputRange: [0.97, 1.16] }) }],
});

/**
 * The layers lie on top of each other and let touches through.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    layer: { ...StyleSheet.absoluteFill, pointerEvents: "none" },
    side: { position: "absolute", backfaceVisibility: "hidden" },
    ring: { borderRadius: radius.s, borderWidth: 1.5, borderColor: theme.accent },
  });
