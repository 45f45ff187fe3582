/** A player as a match names them; one who is not known yet has no name. */
export type Contender = {
  name?: string | null;
  avatar?: string | null;
  seed_rank?: number | string | null;
  pumbility?: number | string | null;
};

/** The line below a name. Never empty, so that both sides of a plate stay equally high. */
export function contenderLine({ seed_rank, pumbility }: Contender) {
  const seed = seed_rank == null ? " " : `SEED ${seed_rank}`;
  return pumbility == null ? seed : `${seed} · ${pumbility}`;
}

/** How many games a plate has a mark for: a series can outrun its best-of when games end level. */
export const gamesShown = (bestOf: number, p1Wins: number, p2Wins: number) =>
  Math.max(bestOf, p1Wins + p2Wins);
