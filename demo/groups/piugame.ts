/*
 * Serves the link between an account and its login at the score site, and the imports that run
 * through it. An import enters the login's running map with begin, waits, checks that it hasn't
 * been cancelled, and leaves with end, which records the time. Best scores arrive page by page in
 * the background while the status endpoint reports their progress; the other imports answer when
 * they are done. Both ways share the same map, so each kind runs once at a time for a login.
 */
import type {
  BestScores,
  CredentialStatus,
  GameIdChoice,
  PiugameGameIds,
  PumbilityImport,
  RecentPlays,
  RecentPlaysImport,
} from "@/api/records/piugame";
import type { PiugameSyncStatus } from "@/api/records/plays";
import { type Call, caller, type Endpoints, refuse } from "../call.ts";
import type { Account } from "../world/accounts.ts";
import { pass } from "../world/pace.ts";
import {
  type ImportKind,
  type Login,
  pagesOf,
  piugameOf,
  playEvening,
  takeOver,
} from "../world/piugame.ts";
import { asPlay, type WorldPlay } from "../world/plays.ts";
import { ratedCharts, ratingOf } from "../world/rating.ts";
import { isPass } from "../world/scoring.ts";
import { minute, serverTime } from "../world/time.ts";
import { suits } from "../world/training/plan/setLists.ts";
import { viewPlan } from "../world/training/plan/view.ts";
import { pumbilityOf } from "../world/users.ts";
import type { World } from "../world/world.ts";

/** Starts an import. Unlinking or choosing another game id cancels it. */
export function begin({ running }: Login, kind: ImportKind) {
  if (running.has(kind)) return refuse(409, "This import is already running");
  const progress = { done: 0, total: 0 };
  running.set(kind, progress);
  // Compares the object itself, not just whether the kind is running. If an import is cancelled
  // and another of its kind starts, the map holds a new object, and the old import still sees that
  // it is over.
  return { progress, isOver: () => running.get(kind) !== progress };
}

/**
 * To be called only after isOver has said no, as it would otherwise remove the entry of a newer
 * import.
 */
export function end({ running, imported }: Login, kind: ImportKind) {
  running.delete(kind);
  imported.set(kind, Date.now());
}

async function importBests(
  world: World,
  login: Login,
  { progress, isOver }: ReturnType<typeof begin>,
) {
  await pass(2_000);
  const pages = pagesOf(login.active, 24);
  // Set after the first wait, so the status shows 0 of 0 until then.
  progress.total = pages.length;
  for (const page of pages) {
    await pass(1_000);
    // Checked after each wait and right before the page is taken over, with no await in between. A
    // cancelled import keeps the pages it already has, but records no time of import.
    if (isOver()) return;
    takeOver(world, login.active, page);
    progress.done += 1;
  }
  end(login, "best-scores");
}

/** What a player has scores on. Whoever trains by a plan begins with what it asks for today. */
function chartsToPlay(world: World, account: Account) {
  const { today, on, levels } = viewPlan(world, account);
  const { planned } = on(today);
  const isAsked = ({ chart }: WorldPlay) => !!planned && suits(chart, planned, levels);
  const bests = [...world.plays.bests(account.id).values()];
  // Falls back to all bests when none suits the plan, so a plan never leaves a player with scores
  // without charts.
  return bests.some(isAsked) ? bests.filter(isAsked) : bests;
}

/** Imports new plays, and the last fifty if there are none yet. */
export function importRecent(world: World, account: Account, { active }: Login): RecentPlaysImport {
  const { plays } = world;
  // Both are read before anything is added, as the counts at the end come from comparing with
  // them.
  const [known, bests] = [new Set(plays.of(account.id)), plays.bests(account.id)];
  // This comes before the new evening, which picks from the charts the player has scores on and
  // would find none on a first import.
  if (!known.size) takeOver(world, active, active.waiting.slice(-50));
  if (active.news) {
    active.news -= 1;
    // Evenings still to come push this one further back. With news at 2, it drops to 1 and the
    // evening ends 28 minutes ago; the next import brings one that ended 3 minutes ago.
    const until = Date.now() - (3 + active.news * 25) * minute;
    plays.add(account, playEvening(world.random, chartsToPlay(world, account), until));
  }
  // Counts passes whose best is another object than before, which includes charts that had no best
  // at all.
  const better = [...plays.bests(account.id).values()].filter(
    (best) => isPass(best.result) && bests.get(best.chart.id) !== best,
  );
  return {
    plays_count: plays.of(account.id).filter((play) => !known.has(play)).length,
    scores_updated: better.length,
  };
}

/** The player's login at the game's score site and imports from there. */
export const endpoints: Endpoints = (app, world) => {
  // Callers use the login without checking it, so this relies on refuse not returning.
  const linked = (c: Call) => {
    const account = caller(c);
    const login = piugameOf(world()).loginOf(account);
    return { account, login: login ?? refuse(400, "Link your PIUGame account first") };
  };
  const player = (c: Call) => world().account(c.req.param("user")) ?? refuse(404, "No such player");

  app.get("/api/piugame/credentials/status", (c) =>
    c.json({ linked: !!piugameOf(world()).loginOf(caller(c)) } satisfies CredentialStatus),
  );

  app.post("/api/piugame/credentials", async (c) => {
    const account = caller(c);
    const { piugame_username: name, piugame_password: password } =
      await c.req.json<Record<string, string>>();
    if (!name?.trim() || !password) return refuse(400, "Enter your username and your password");
    await pass(2_000);
    if ([name, password].includes("wrong")) {
      return refuse(400, "PIUGame doesn’t know this username and password");
    }
    const { loginOf, link } = piugameOf(world());
    // Entering the details again keeps an existing login, along with its chosen game ID and times
    // of import.
    if (!loginOf(account)) link(account);
    return c.json({ linked: true });
  });

  app.delete("/api/piugame/credentials", (c) => {
    piugameOf(world()).unlink(caller(c));
    return c.json({ linked: false });
  });

  app.get("/api/piugame/game-ids", (c) => {
    const { gameIds, active } = linked(c).login;
    return c.json({
      game_ids: gameIds.map(({ no, name, hashtag, avatar }) => ({
        game_no: no,
        name,
        hashtag,
        avatar_url: new URL(avatar, c.req.url).href,
      })),
      active_game_no: active.no,
    } satisfies PiugameGameIds);
  });

  app.post("/api/piugame/game-ids/select", async (c) => {
    const { account, login } = linked(c);
    const { game_no } = await c.req.json<{ game_no?: unknown }>();
    // Compared as text, so that 2 and "2" both match.
    const chosen = login.gameIds.find(({ no }) => String(no) === String(game_no));
    if (!chosen) return refuse(404, "This login has no such game ID");
    await pass(1_000);
    // Compared after the wait, against what is active by then. Choosing the active ID again
    // changes nothing and cancels no import.
    const isOther = chosen !== login.active;
    if (isOther) piugameOf(world()).choose(account, login, chosen);
    return c.json({ resync_required: isOther } satisfies GameIdChoice);
  });

  app.post("/api/piugame/sync/best-scores", (c) => {
    const { login } = linked(c);
    // begin runs while the arguments are evaluated, before the response, so a second request gets
    // its 409. The import itself isn't awaited.
    void importBests(world(), login, begin(login, "best-scores"));
    return c.json({ started: true }, 202);
  });

  /** Adds an import that responds when it has finished. */
  const addImport = (
    kind: ImportKind,
    ms: number,
    run: (world: World, account: Account, login: Login) => object,
  ) =>
    app.post(`/api/piugame/sync/${kind}`, async (c) => {
      const { account, login } = linked(c);
      const { isOver } = begin(login, kind);
      // Taken before the wait, so that the import works on the world that its account and login
      // came from.
      const current = world();
      await pass(ms);
      if (isOver()) return refuse(409, "Your PIUGame account has changed meanwhile");
      // No await separates the check, this call and the run, so the import can't be cancelled
      // halfway.
      end(login, kind);
      return c.json(run(current, account, login));
    });

  addImport("recently-played", 1_500, importRecent);
  // Adds no plays: it works out the value from the bests already there, and caps the count of
  // rated ones at ratedCharts.
  addImport(
    "pumbility",
    1_000,
    (current, account): PumbilityImport => ({
      pumbility_value: pumbilityOf(current, account),
      scores_count: Math.min(
        ratedCharts,
        [...current.plays.bests(account.id).values()].filter((best) => ratingOf(best) > 0).length,
      ),
    }),
  );

  app.get("/api/piugame/sync-status/:user", (c) => {
    const login = piugameOf(world()).loginOf(world().account(c.req.param("user")));
    const last = (kind: ImportKind) => {
      const at = login?.imported.get(kind);
      return at ? serverTime(at) : null;
    };
    const running = [...(login?.running ?? [])];
    // Best scores go first if several imports run, otherwise the one that started earliest. With
    // none running, the empty array leaves both undefined, which become null and zeros below.
    const [kind, progress] = running.find(([each]) => each === "best-scores") ?? running[0] ?? [];
    return c.json({
      last_best_scores_sync: last("best-scores"),
      last_recently_played_sync: last("recently-played"),
      last_pumbility_sync: last("pumbility"),
      sync_in_progress: kind ?? null,
      sync_progress: progress?.done ?? 0,
      sync_total: progress?.total ?? 0,
      best_scores_imported: login?.imported.has("best-scores") ? 1 : 0,
    } satisfies PiugameSyncStatus);
  });

  app.get("/api/piugame/best-scores/:user", (c) => {
    const { mode } = c.req.query();
    const bests = [...world().plays.bests(player(c).id).values()];
    const asked = bests.filter(({ chart }) => !mode || chart.mode === mode);
    return c.json({ scores: asked.map(asPlay) } satisfies BestScores);
  });

  app.get("/api/piugame/recently-played/:user", (c) => {
    const { year, sort, limit } = c.req.query();
    const all = world().plays.of(player(c).id);
    const asked = all.filter(({ at }) => !year || serverTime(at).startsWith(year));
    // Turning the list around in place is fine here, since filter has made a new array and the
    // world's own list keeps its order.
    const sorted = sort === "asc" ? asked : asked.reverse();
    // Without a limit, or with an empty one, slice gets undefined and returns all plays.
    const plays = sorted.slice(0, limit ? Number(limit) : undefined).map(asPlay);
    return c.json({ plays } satisfies RecentPlays);
  });
};
