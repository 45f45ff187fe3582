/*
 * Keeps the battles between two players, latest first, and carries them from opening through drawn
 * charts and recorded scores to the end. The ready-made battles go through the same drawInto,
 * record and end that are exported, so they obey the same rules. These functions change the battle
 * or entry that they are given. When the module is loaded, it also adds a source to the
 * community's activity, which reports recent public battles.
 */
import type { DuelSetup } from "@/api/groups/duels";
import type { Duel, DuelSongEntry } from "@/api/records/battles";
import type { Account } from "./accounts.ts";
import { addToLedger } from "./activity.ts";
import { dealCharts } from "./charts/dealt.ts";
import { createIds } from "./ids.ts";
import { kept } from "./kept.ts";
import { createRandom } from "./random.ts";
import { day, hour, serverTime } from "./time.ts";
import type { World } from "./world.ts";

/**
 * Both times are in milliseconds and stay inside: asDuel takes them off and sends created_at
 * instead.
 */
type Battle = Duel & { id: number; at: number; endedAt?: number; songs: DuelSongEntry[] };

/** The same after each reset: links to battles stay good. */
const idsOf = kept(() => ({ next: createIds("battle") }));
/**
 * One counter for all worlds, so these ids run on when a new world is made.
 */
const nextEntry = createIds("battle chart");

/**
 * Serves for the scores on one chart as well as for the charts won in a battle.
 */
const leader = (one: number, other: number) =>
  one === other ? "draw" : one > other ? "player1" : "player2";

/**
 * A drawn chart has "draw" as its winner and so no longer waits.
 */
const isWaiting = ({ winner }: DuelSongEntry) => !winner;
export const waitingIn = ({ songs }: Battle) => songs.find(isWaiting);
export const isOver = ({ status }: Duel) => status === "COMPLETED";
/**
 * Without a creator, player 1 counts as the host.
 */
export const hostOf = (battle: Duel) => battle.creator_user_id ?? battle.player1_user_id;

/** Whether somebody may follow the battle. Anybody may follow a public one. */
export const isShownTo = (battle: Duel, viewer?: Account) =>
  !!battle.is_public ||
  [battle.creator_user_id, battle.player1_user_id, battle.player2_user_id].some(
    (id) => id && id === viewer?.id,
  );

const modesOf = { singles: ["Single"], doubles: ["Double"] };

/** Draws a chart of a song that the battle hasn't had. Nothing if there is none. */
export function drawInto(
  world: Pick<World, "songs" | "random">,
  battle: Battle,
  { level, draw_mode }: { level: number; draw_mode: string },
) {
  // Other modes, such as "both", allow Singles and Doubles. The draw mode can narrow this further
  // but not widen it.
  const allowed = modesOf[battle.mode as keyof typeof modesOf] ?? ["Single", "Double"];
  const [chart] = dealCharts(world, 1, {
    lowest: level,
    highest: level,
    modes: allowed.filter((mode) => draw_mode === "any" || mode === draw_mode),
    without: battle.songs.map(({ song_id }) => song_id),
  });
  // Nothing has been added at this point, so callers must be ready to get no entry.
  if (!chart) return undefined;
  const entry: DuelSongEntry = {
    id: nextEntry(),
    song_id: Number(chart.id),
    song_title: chart.title,
    song_artist: chart.artist,
    song_jacket_url: chart.jacket_url,
    song_mode: chart.mode,
    song_level: chart.level,
    plays_like: chart.plays_like,
    song_bpm: world.songs.chart(chart.id)?.song.bpm,
    played_order: battle.songs.length + 1,
  };
  // The battle holds the very object that is returned, so scores recorded on it show up in the
  // battle.
  battle.songs.push(entry);
  return entry;
}

export function record(entry: DuelSongEntry, player1_score: number, player2_score: number) {
  const winner = leader(player1_score, player2_score);
  Object.assign(entry, { player1_score, player2_score, winner });
}

export function end(battle: Battle, at = Date.now()) {
  // Draws and charts still waiting count for neither side: "12=" ends in a draw, and "11?" goes to
  // player 1.
  const wins = (side: string) => battle.songs.filter(({ winner }) => winner === side).length;
  battle.winner = leader(wins("player1"), wins("player2"));
  battle.status = "COMPLETED";
  battle.endedAt = at;
}

const seats = (one: Account, other: Account) => ({
  player1_user_id: one.id,
  player1_name: one.username,
  player1_avatar: one.avatar,
  player2_user_id: other.id,
  player2_name: other.username,
  player2_avatar: other.avatar,
});

type Told = {
  players: readonly [string, string];
  /** A letter for each chart: won by player 1 or 2, "=" if drawn, "?" if it waits. */
  charts: string;
  /**
   * A username. Player 1 if left out; if no account has the name, the battle has no creator.
   */
  host?: string;
} & Partial<Pick<Duel, "mode" | "best_of" | "location" | "is_public" | "status" | "winner">>;

/** The latest battles, one of each kind. */
const latest: readonly Told[] = [
  { players: ["mina", "okonkwo"], charts: "1=", mode: "doubles", location: "The dojo" },
  { players: ["theo.pads", "kwon_ji"], charts: "122", best_of: 0, location: "The dojo" },
  { players: ["mina", "luna-steps"], charts: "12?", best_of: 5 },
  { players: ["dax", "walnut"], charts: "", host: "mina", mode: "singles" },
  {
    players: ["holly_golightfoot", "Haru.exe"],
    charts: "2",
    best_of: 5,
    host: "",
    location: "Online",
  },
  { players: ["Haru.exe", "walnut"], charts: "1", is_public: 0 },
  { players: ["juno", "holly_golightfoot"], charts: "121", status: "COMPLETED" },
  { players: ["dax", "mina"], charts: "212", status: "COMPLETED", mode: "singles" },
  { players: ["kwon_ji", "dax"], charts: "12=", status: "COMPLETED" },
  { players: ["walnut", "theo.pads"], charts: "11?", status: "COMPLETED" },
];

const olderBattles = 102;

/** All battles, latest first. */
export const battlesOf = kept((world): Battle[] => {
  // A generator of its own, so that making these battles takes no draws from the world's.
  const random = createRandom("battles");
  const { byName, players, guests, songs, start } = world;
  const { next } = idsOf(world);

  const play = (one: Account, other: Account, at: number, told: Omit<Told, "players">) => {
    const { charts, host = one.username, status = "ACTIVE", ...facts } = told;
    const battle: Battle = {
      id: next(),
      name: `${one.username} vs ${other.username}`,
      mode: "both",
      best_of: 3,
      is_public: 1,
      ...facts,
      ...seats(one, other),
      creator_user_id: byName(host)?.id ?? null,
      status,
      at,
      songs: [],
    };
    // A letter for which no chart is found is skipped, and the battle then has fewer charts.
    for (const result of charts) {
      const level = random.int(17, 22);
      const entry = drawInto({ songs, random }, battle, { level, draw_mode: "any" });
      if (!entry || result === "?") continue;
      // The ranges don't overlap, so the letter alone decides who wins. For "=" both players get
      // the high score.
      const [high, low] = [random.int(955_000, 998_000), random.int(880_000, 954_000)];
      record(entry, result === "2" ? low : high, result === "1" ? low : high);
    }
    // Older battles need their own end, an hour after they began; end would otherwise take the
    // present moment.
    if (isOver(battle)) end(battle, at + hour);
    return battle;
  };

  const recent = latest.flatMap(({ players: [one, other], ...told }, place) => {
    const [first, second] = [byName(one), byName(other)];
    // Left out if either player has no account in this world.
    return first && second ? [play(first, second, start - (5 * place + 1) * hour, told)] : [];
  });
  const [first, ...others] = [...players, ...guests];
  const older = Array.from({ length: olderBattles }, (_, place) => {
    const [one, other] = random.sample(others, 2) as [Account, Account];
    // Every third battle is one of the first player's, and the online ones, every ninth, are all
    // among these.
    return play(place % 3 ? one : (first as Account), other, start - (8 + 3 * place) * day, {
      charts: Array.from({ length: random.int(1, 7) }, () => random.pick([..."1122="])).join(""),
      status: "COMPLETED",
      location: place % 9 ? undefined : "Online",
    });
  });
  // The recent ones reach back 46 hours and the older ones begin at 8 days, so the whole is in
  // order without sorting.
  return [...recent, ...older];
});

/** Opens a battle that the account hosts, whoever plays. */
export function openBattle(world: World, host: Account, setup: DuelSetup) {
  // The setup comes first, so that it can't replace the id, host or status set here.
  const battle: Battle = {
    ...setup,
    is_public: Number(setup.is_public),
    id: idsOf(world).next(),
    creator_user_id: host.id,
    status: "ACTIVE",
    at: Date.now(),
    songs: [],
  };
  // Put in front to keep the latest first.
  battlesOf(world).unshift(battle);
  return battle;
}

/** A battle as the service sends it. */
export const asDuel = ({ at, endedAt, ...battle }: Battle): Duel => ({
  ...battle,
  created_at: serverTime(at),
});

export const isOnline = ({ location }: Duel) => location === "Online";

function newsOf(world: World, battle: Battle) {
  const { player1_name, player2_name, winner, at, endedAt = at, id } = battle;
  const names = [player1_name ?? "", player2_name ?? ""];
  // Puts the winner's name first; the news of the opening reads the battle's own fields and isn't
  // affected.
  if (winner === "player2") names.reverse();
  // Becomes part of the event types, which must match those that the activity lists under
  // competition.
  const kind = isOnline(battle) ? "online_duel" : "duel";
  const what = `${isOnline(battle) ? "an online" : "a"} 1v1 battle`;
  const link = `/duel/${id}`;
  const opened = {
    type: `new_${kind}`,
    player: world.byName(player1_name ?? ""),
    at,
    deed: `challenged ${player2_name} to ${what}`,
    link,
  };
  // A battle that is still open or ended in a draw has no victory to report, just the challenge.
  if (!winner || winner === "draw") return [opened];
  const [won = "", lost] = names;
  const deed = `won ${what} against ${lost}`;
  return [opened, { type: `${kind}_win`, player: world.byName(won), at: endedAt, deed, link }];
}

addToLedger((world) =>
  battlesOf(world)
    .filter(({ is_public, at }) => is_public && at > world.start - 7 * day)
    .flatMap((battle) => newsOf(world, battle)),
);
