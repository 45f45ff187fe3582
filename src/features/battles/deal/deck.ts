import { Animated, Easing } from "react-native";
import { nativeDriver as useNativeDriver } from "@/platform/animation";
import { lightTap, mediumTap, successTap } from "@/platform/haptics";
import { halfWay, riffleCards } from "./riffle";

const easeOut = Easing.out(Easing.quad);
const easeOutLong = Easing.out(Easing.cubic);

/** The movements of a deck whose top card can be dealt. All run from 0 to 1, except `pop`, which is a scale. */
export function createDeck(faceUp: boolean) {
  const flip = new Animated.Value(faceUp ? 1 : 0);
  const pop = new Animated.Value(1);
  const ring = new Animated.Value(0);
  const riffle = riffleCards.map((card) => ({ card, progress: new Animated.Value(0) }));
  let stop = () => {};

  const riffling = () =>
    Animated.parallel(
      riffle.map(({ card, progress }) =>
        Animated.timing(progress, {
          toValue: 1,
          delay: card.start,
          duration: card.duration,
          easing: easeOut,
          useNativeDriver,
        }),
      ),
    );

  const turning = (duration: number) =>
    Animated.parallel([
      Animated.timing(flip, { toValue: 1, duration, easing: easeOutLong, useNativeDriver }),
      Animated.sequence([
        Animated.timing(pop, { toValue: 0.9, duration: 130, easing: easeOut, useNativeDriver }),
        Animated.spring(pop, {
          toValue: 1,
          damping: 7,
          stiffness: 220,
          mass: 0.7,
          // The card lands when the spring rests, so the spring must not go on after it seems still.
          restDisplacementThreshold: 0.01,
          restSpeedThreshold: 0.01,
          useNativeDriver,
        }),
      ]),
    ]);

  function land() {
    successTap();
    Animated.timing(ring, {
      toValue: 1,
      duration: 300,
      easing: easeOutLong,
      useNativeDriver,
    }).start();
  }

  /** Stops all movement, and lays the top card down with that side up. */
  function lay(side: "face" | "back") {
    stop();
    flip.setValue(side === "face" ? 1 : 0);
    pop.setValue(1);
    ring.setValue(0);
    for (const { progress } of riffle) progress.setValue(0);
  }

  function deal(ceremony: boolean) {
    lay("back");
    const move = ceremony ? Animated.sequence([riffling(), turning(340)]) : turning(300);
    const taps = (ceremony ? riffle : []).map(({ card }) =>
      setTimeout(card.place < 3 ? lightTap : mediumTap, halfWay(card)),
    );
    stop = () => {
      taps.forEach(clearTimeout);
      move.stop();
    };
    move.start(({ finished }) => finished && land());
  }

  return { flip, pop, ring, riffle, lay, deal, stop: () => stop() };
}
