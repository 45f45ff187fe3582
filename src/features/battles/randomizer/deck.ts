import type { ChartDraw } from "@/api/groups/tools";
import { type CardChart, isDouble } from "@/kit/cards/chartCards";
import { type PlayMode, playModes } from "../playModes";

export type Deck = {
  mode: PlayMode;
  low: number;
  /** Counts only while the deck has a range. */
  high: number;
  isRange: boolean;
  /** Latest first. */
  drawn: readonly CardChart[];
};

export const firstDeck: Deck = { mode: "both", low: 19, high: 19, isRange: false, drawn: [] };

/** A deck by other rules starts anew. */
export const changeRules = (deck: Deck, rules: Partial<Omit<Deck, "drawn">>): Deck => ({
  ...deck,
  ...rules,
  drawn: [],
});

export const toggleRange = (deck: Deck) =>
  changeRules(
    deck,
    deck.isRange ? { isRange: false } : { isRange: true, high: Math.max(deck.low, deck.high) },
  );

/** Without a range, the high level follows the low one. */
export const setLow = (deck: Deck, low: number) =>
  changeRules(deck, deck.isRange ? { low } : { low, high: low });

/** "Lv 18–22" */
export const levelText = ({ low, high, isRange }: Deck) =>
  isRange ? `Lv ${low}–${high}` : `Lv ${low}`;

/** "Doubles 19" */
export const chartWords = ({ mode, level }: CardChart) =>
  `${isDouble(mode) ? "Doubles" : "Singles"} ${level || ""}`.trim();

/** "Haneul Ferry · Doubles 19 · 160 BPM", as far as it is known. */
export const factLine = (chart: CardChart) =>
  [chart.artist, chartWords(chart), Number(chart.bpm || 0) !== 0 && `${chart.bpm} BPM`]
    .filter(Boolean)
    .join(" · ");

/** What asks the service for one more chart of this deck. */
export const drawFrom = ({ mode, low, high, isRange, drawn }: Deck): ChartDraw => ({
  modes: [...playModes[mode].modes],
  min_level: low,
  max_level: isRange ? high : low,
  exclude_chart_ids: drawn.map(({ id }) => Number(id)).filter(Number.isFinite),
  exclude_song_titles: drawn.map(({ title }) => title).filter(Boolean),
  no_repeat_song: true,
});
