/** Marks scores from the game's previous version wherever they are shown. */
export const PHOENIX1_BLUE = "#4da3ff";
