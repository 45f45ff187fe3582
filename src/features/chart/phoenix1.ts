/** Marks what was played in the game's earlier version, wherever it is shown. */
export const PHOENIX1_BLUE = "#4da3ff";
