/*
 * Turns a fixed script of threads into stored comments on one tournament, all dated before the
 * world's start. The script lists the newest thread first and is walked backwards, so comments are
 * added from oldest to newest. Each thread hangs on the first of its comments that finds an
 * author.
 */
import { commentsOf, type StoredComment } from "../comments.ts";
import { hour, minute } from "../time.ts";
import type { Topic } from "../topics.ts";
import type { World } from "../world.ts";
import type { StoredTournament } from "./records.ts";

type Line = readonly [name: string, message: string];

/** From the latest thread back, each with its replies. */
const talk: readonly (readonly [Line, ...Line[]])[] = [
  [["otterly", "Pool C is a massacre. Come and watch."]],
  [
    ["mina", "Who took the blue towel from the left pad? It’s my lucky one."],
    ["santi", "It was on the floor, so I dried the floor with it. Sorry!"],
    ["mina", "That explains my last match."],
  ],
  [
    ["grumble", "Pools are rigged anyway. Same people every time."],
    ["Ravi_P", "You lost 0–3."],
  ],
  [
    ["theo.pads", "Are the vetoes taken before or after we see all five cards?"],
    ["frontdesk", "After. The higher seed strikes first, then the other one."],
    ["grumble", "So the higher seed gets everything, as always."],
  ],
  [
    ["newcomer", "Can I come to watch without playing?"],
    ["frontdesk", "Please do!"],
  ],
  [["", "I had to leave early. Good luck to all of you, and thanks for the evening."]],
  [["juniper_w", "왼쪽 기계 화살표가 조금 늦게 반응해요. 확인 부탁드려요 🙏"]],
  [
    [
      "dax",
      "For everybody who asked: a match is best of three, five cards are dealt, each of you strikes one, and the last three are played in the order on the screen. If a chart ends level it counts for nobody, and if the whole match does, there’s a tiebreaker on a chart that neither of you has seen coming.",
    ],
    ["luna-steps", "Saved, thank you."],
  ],
  [
    ["Saffron", "Bringing snacks. Allergies?"],
    ["walnut", "Don’t say it."],
  ],
  [["kwon_ji", "화이팅!! 🔥"]],
  [["nine_lives", "Is there a place to leave shoes that is not the vending machine?"]],
  [["frontdesk", "The draw is out. Doors open at six, the first match starts at seven."]],
];

/** Comments are added below, so none are made up for it. */
export const tournamentTopic = ({ id }: Pick<StoredTournament, "id">): Topic => ({
  id,
  type: "tournament",
  name: "message",
  link: `/tournament/${id}`,
  at: Number.POSITIVE_INFINITY,
});

/** Makes up a discussion that has been going on for a while. */
export function discuss(world: World, tournament: StoredTournament) {
  // One topic object serves the whole run, so all threads land under the same tournament.
  const topic = tournamentTopic(tournament);
  // Any account will do as a pattern: the spread copies it, so blanking the name leaves the real
  // one untouched. In a world without accounts, unnamed lines are skipped.
  const [anybody] = world.accounts;
  // Their account is gone.
  const nobody = anybody && { ...anybody, id: "", username: "", avatar: null };
  for (const [index, lines] of talk.toReversed().entries()) {
    // Squaring spreads old threads out and crowds recent ones. With 12 threads, index 0 begins 144
    // hours before the start and index 11 one hour before.
    const begun = world.start - (talk.length - index) ** 2 * hour;
    let parent: StoredComment | undefined;
    for (const [place, [name, content]] of lines.entries()) {
      // A name the world doesn't know drops only its own line; the rest of the thread goes on.
      const author = name ? world.byName(name) : nobody;
      if (!author) continue;
      const at = begun + place * 7 * minute;
      // The remainder varies the number of pumps between 0 and 6 without randomness: indexes 0 to
      // 3 give 0, 5, 3 and 1.
      const pumps = new Map(world.players.slice(0, (index * 5) % 7).map((fan) => [fan, at]));
      const comment = commentsOf(world).add({ topic, author, content, parent, at, pumps });
      // Set once per thread, after the add, so the opening comment has no parent and later ones
      // all answer it, not each other.
      parent ??= comment;
    }
  }
}
