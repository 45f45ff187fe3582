type Place = {
  /** The story's place among those of its owner, and how many there are. */
  index: number;
  count: number;
  owner: string;
  /** Whose stories can be seen, in order. */
  owners: readonly string[];
};

type Step = { story: number } | { owner: string } | "close" | "stay";

/** Whose stories come after or before that owner's. */
export function neighbourOf(owner: string, owners: readonly string[], direction: 1 | -1) {
  const place = owners.indexOf(owner);
  return place < 0 ? undefined : owners[place + direction];
}

/** What follows a story, or precedes it: another one, another player's stories, or nothing more. */
export function stepFrom({ index, count, owner, owners }: Place, direction: 1 | -1): Step {
  const story = index + direction;
  if (story >= 0 && story < count) return { story };
  const neighbour = neighbourOf(owner, owners, direction);
  if (neighbour) return { owner: neighbour };
  return direction > 0 ? "close" : "stay";
}
