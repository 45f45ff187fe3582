const medals = ["gold", "silver", "bronze"] as const;

/** The role of the theme in which a rank on a board is written. */
export const rankColor = (rank: unknown) => medals[Number(rank) - 1] ?? "textMuted";
