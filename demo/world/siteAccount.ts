import type { Account } from "./accounts.ts";
import { createIds } from "./ids.ts";
import { kept } from "./kept.ts";
import { type GameId, piugameOf } from "./piugame.ts";
import { findBests } from "./plays.ts";
import { createRandom, hash } from "./random.ts";
import { ratingOf, totalRating } from "./rating.ts";
import { day, hour } from "./time.ts";

type Avatar = { no: number; name: string; image: string };

type Rivalry = { no: number; account: Account; since: number };

/** What the service reads from the score site in one go. */
type Part = "titles" | "avatars" | "rival";

type SiteAccount = {
  rivalsEnabled: boolean;
  rival?: Rivalry;
  /** When each part was last read. */
  readAt: Map<Part, number>;
};

const moods = ["Sunny", "Sleepy", "Mighty", "Quiet", "Neon", "Velvet", "Turbo", "Paper"];
const figures = ["Otter", "Robot", "Pilot", "Dumpling", "Comet", "Cactus", "Ghost", "Captain"];

const avatars = moods.flatMap((mood) => figures.map((figure) => `${mood} ${figure}`));

/** What players have set up on the score site itself. It outlasts the link to it. */
export const siteAccountsOf = kept((world) => {
  const { players, regulars, start } = world;
  const { loginOf } = piugameOf(world);
  const nextNo = createIds("site player");
  const all = new Map<Account, SiteAccount>();
  const wardrobes = new Map<GameId, readonly Avatar[]>();

  function accountOf(account: Account) {
    const known: SiteAccount = all.get(account) ?? {
      rivalsEnabled: players.includes(account),
      readAt: new Map(),
    };
    all.set(account, known);
    return known;
  }

  /** With the plays that the service hasn't imported yet. */
  function ratingOn(account: Account) {
    const played = [...world.plays.of(account.id), ...(loginOf(account)?.active.waiting ?? [])];
    return totalRating([...findBests(played).values()].map(ratingOf));
  }

  const numbers = new Map(regulars.map((account) => [account, nextNo()]));

  function playerOf(account: Account) {
    const gameId = loginOf(account)?.active;
    return {
      no: numbers.get(account),
      name: gameId?.name ?? account.username.toUpperCase().slice(0, 12),
      title: account.skill_title || "Beginner",
      game_id_code: gameId?.hashtag.slice(1) ?? String(1_000 + (hash(account.username) % 9_000)),
      // The score site also knows the scores of players who haven't linked it.
      pumbility: ratingOn(account) || createRandom(account.username).int(9_000, 16_000),
    };
  }

  function register(account: Account, rival: Account, since: number) {
    accountOf(account).rival = { no: nextNo(), account: rival, since };
  }

  const [first, second, third, fourth] = players as [Account, Account, Account, Account];
  register(first, second, start - 40 * day);
  register(third, first, start - 12 * day);
  register(fourth, first, start - 95 * day);
  for (const [part, hours] of [["titles", 5] as const, ["avatars", 70] as const]) {
    accountOf(first).readAt.set(part, start - hours * hour);
  }

  return {
    accountOf,
    playerOf,
    ratingOn,
    register,
    /** The avatars that a game id may use, with the one it had at first. */
    avatarsOf(gameId: GameId) {
      const known =
        wardrobes.get(gameId) ??
        avatars.map((name, index) => ({
          no: 501 + index,
          name: index ? name : "First Day",
          image: index ? `/pictures/avatar/${encodeURIComponent(name)}.svg` : gameId.avatar,
        }));
      wardrobes.set(gameId, known);
      return known;
    },
    /** Thirty others, whom the player can search and make their rival. */
    othersThan: (account: Account) => regulars.filter((other) => other !== account).slice(0, 30),
    /** The players whose rival this one is. */
    registeredBy: (account: Account) =>
      world.accounts.flatMap((other) => {
        const rival = all.get(other)?.rival;
        return rival?.account === account ? [{ other, since: rival.since }] : [];
      }),
  };
});
