/** The cards that fly off the deck before a ceremonious deal, first to last; distances in widths of a card. */
export const riffleCards = [0, 1, 2, 3].map((place) => ({
  place,
  /** In milliseconds. */
  start: 88 * place,
  duration: 200 + 46 * place,
  up: 0.5 + 0.09 * place,
  right: 0.16 + 0.05 * place,
  /** In degrees. */
  turn: 9 + 4 * place,
}));

export type RiffleCard = (typeof riffleCards)[number];

/** When a card that slows down evenly is half way. */
export const halfWay = ({ start, duration }: RiffleCard) => start + duration * (1 - Math.SQRT1_2);
