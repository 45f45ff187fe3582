import type { Account } from "./accounts.ts";
import { type Habit, playHabit } from "./habits.ts";
import { createIds } from "./ids.ts";
import { kept } from "./kept.ts";
import type { NewPlay, WorldPlay } from "./plays.ts";
import { createRandom, type Random } from "./random.ts";
import { isPass } from "./scoring.ts";
import { minute } from "./time.ts";
import type { World } from "./world.ts";

/** One of the players that belong to a login. */
export type GameId = {
  no: number;
  name: string;
  hashtag: string;
  avatar: string;
  /** Plays that haven't been imported yet, oldest first. */
  waiting: readonly WorldPlay[];
  /** How many more evenings of new plays the next imports will find. */
  news: number;
};

export type ImportKind = "best-scores" | "recently-played" | "pumbility";

type Progress = { done: number; total: number };

export type Login = {
  gameIds: readonly GameId[];
  /** The one that the player's profile tracks. */
  active: GameId;
  /** When each kind of import last finished. */
  imported: Map<ImportKind, number>;
  running: Map<ImportKind, Progress>;
};

/** What the score site has for game ids that haven't been imported at the start. */
const modest: Omit<Habit, "player"> = {
  skill: 15,
  bests: 240,
  plays: 320,
  months: 7,
  idle: 1,
  watch: 0,
};

/** Linked logins of the score site, and the plays it has for them. */
export const piugameOf = kept((world) => {
  const { players, guests, plays, songs, start, byName } = world;
  const linked = [...players, ...guests];
  const nextNo = createIds("game id");
  /** Kept after unlinking, so that the same plays are there when the login is linked again. */
  const known = new Map<Account, readonly GameId[]>();
  const logins = new Map<Account, Login>();

  function createGameId(player: Account, name: string, isImported: boolean): GameId {
    const random = createRandom(`game id ${name}`);
    const told = isImported ? [] : playHabit(random, { ...modest, player }, songs, start);
    return {
      no: nextNo(),
      name,
      hashtag: `#${random.int(1_000, 9_999)}`,
      avatar: `/pictures/avatar/${encodeURIComponent(name)}.svg`,
      waiting: told.map((play) => ({ id: plays.nextId(), ...play })),
      news: 2,
    };
  }

  function gameIdsOf(account: Account) {
    const name = account.username.toUpperCase().slice(0, 12);
    const gameIds = known.get(account) ?? [createGameId(account, name, linked.includes(account))];
    known.set(account, gameIds);
    return gameIds;
  }

  function link(account: Account) {
    const gameIds = gameIdsOf(account);
    const [active] = gameIds as [GameId];
    const login: Login = { gameIds, active, imported: new Map(), running: new Map() };
    logins.set(account, login);
    return login;
  }

  /** Removes everything that was imported. It can be imported again. */
  function empty(account: Account, { active, imported, running }: Login) {
    active.waiting = [...active.waiting, ...plays.removeAll(account)].sort((a, b) => a.at - b.at);
    imported.clear();
    running.clear();
  }

  const [first] = players as [Account, ...Account[]];
  known.set(first, [...gameIdsOf(first), createGameId(first, "MOONWALKER", false)]);
  for (const player of linked) {
    const { imported } = link(player);
    const at = (plays.of(player.id).findLast(({ at }) => at <= start)?.at ?? start) + 20 * minute;
    // Juno's plays come in, but she never had her best scores imported.
    if (player.username !== "juno") imported.set("best-scores", at);
    imported.set("recently-played", at).set("pumbility", at);
  }
  const admin = byName("admin") as Account;
  if (!logins.has(admin)) link(admin);

  return {
    loginOf: (account: Account | undefined) => account && logins.get(account),
    link,
    unlink(account: Account) {
      const login = logins.get(account);
      if (login) empty(account, login);
      logins.delete(account);
    },
    choose(account: Account, login: Login, gameId: GameId) {
      empty(account, login);
      login.active = gameId;
    },
  };
});

/** Eight new plays, of which three are new bests. */
export function playEvening(random: Random, bests: readonly WorldPlay[], until: number): NewPlay[] {
  const passes = bests.filter(({ result }) => isPass(result) && result.score < 990_000);
  return random.sample(passes, 8).map(({ chart, result: { score } }, index) => ({
    chart,
    score: index % 3 === 1 ? score + Math.ceil((1_000_000 - score) / 4) : score - 1_000 * index - 7,
    at: until - (8 - index) * 3 * minute,
  }));
}

/** Splits the plays to import into pages, with all plays of a chart on the same page. */
export function pagesOf({ waiting }: GameId, count: number) {
  const charts = [...Map.groupBy(waiting, ({ chart }) => chart).values()];
  const size = Math.ceil(charts.length / count);
  return Array.from({ length: count }, (_, page) =>
    charts.slice(page * size, (page + 1) * size).flat(),
  );
}

/** Imports these plays. */
export function takeOver({ plays }: World, gameId: GameId, waiting: readonly WorldPlay[]) {
  const taken = new Set(waiting);
  gameId.waiting = gameId.waiting.filter((play) => !taken.has(play));
  plays.restore(waiting);
}
