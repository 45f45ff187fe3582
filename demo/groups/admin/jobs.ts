/*
 * Keeps a history of ranking imports and lets administrators start one by hand. The history begins
 * with 45 days of made-up runs, and later ones are added as they end. No timer ends a run: a
 * started job waits in a map with its starting time, and all() moves it into the history once its
 * time is up. The routes that ask whether a job is running therefore call all() first.
 */
import type {
  RankingImportRun,
  RankingJob,
  RankingRunKind,
  RankingRunsPage,
  RankingSchedulerStatus,
} from "@/api/records/adminRankings";
import { administrator, type Endpoints, refuse } from "../../call.ts";
import { boardsOf } from "../../world/boards/players.ts";
import { createIds } from "../../world/ids.ts";
import { kept } from "../../world/kept.ts";
import { pace } from "../../world/pace.ts";
import { pageOf } from "../../world/paging.ts";
import { createRandom } from "../../world/random.ts";
import { day, hour, minute, serverTime } from "../../world/time.ts";

type Run = RankingImportRun & { run_type: RankingRunKind };

/**
 * Hours in UTC; the jobs start at half past, so 3 means 03:30.
 */
const hours: Record<RankingJob, number> = { over: 3, pumbility: 5 };

/** The next run. */
const nextAt = (hourOfDay: number, now = Date.now()) => {
  // The remainder takes now back to midnight UTC. For hour 3, a call at 02:00 gives 03:30 today,
  // and one at 04:00, or at 03:30 exactly, gives tomorrow.
  const today = now - (now % day) + hourOfDay * hour + 30 * minute;
  return today > now ? today : today + day;
};

const importsOf = kept((world) => {
  const nextId = createIds("ranking import");
  const random = createRandom("ranking imports");
  /** Latest first. */
  let runs: Run[] = [];
  /** When each running import began. */
  const running = new Map<RankingJob, number>();

  // The facts are spread last, so they replace the figures made up here, as a failed run does with
  // its status and zeros.
  const log = (run_type: RankingRunKind, at: number, duration_ms: number, facts?: Partial<Run>) => {
    const isGlobal = run_type === "pumbility";
    const run: Run = {
      id: nextId(),
      run_type,
      status: "success",
      started_at: serverTime(at),
      entries: isGlobal ? 1_000 : random.int(41_000, 43_500),
      charts: isGlobal ? 0 : random.int(420, 436),
      backfill_total_updated: isGlobal ? 0 : random.int(0, 90),
      duration_ms,
      details: null,
      ...facts,
    };
    runs = [run, ...runs];
  };

  // Today's may still be running.
  const latest = (job: RankingJob) => nextAt(hours[job], world.start - 5 * minute) - day;
  // Counts down because log puts each run in front: 45 is 44 days before the latest import, and 1
  // is the latest itself.
  for (let ago = 45; ago > 0; ago--) {
    const at = latest("over") - (ago - 1) * day;
    // True of 36, 19 and 2 days; on the other days this is false, which is why log gets undefined
    // in its place.
    const failure = ago % 17 === 2 && {
      status: "failed",
      entries: 0,
      charts: 0,
      backfill_total_updated: 0,
      details:
        "The score site asked for a new login after 3 attempts, and then closed for maintenance.",
    };
    log("sync", at, failure ? 850 : random.int(95_000, 260_000), failure || undefined);
    // Days 35, 18 and 1, each the day after a failed import.
    if (ago % 17 === 1) log("backfill", at - hour, random.int(8_000, 59_000));
  }
  log("pumbility", latest("pumbility"), 12_400);

  return {
    begin: (job: RankingJob) => running.set(job, Date.now()),
    isRunning: (job: RankingJob) => running.has(job),
    /** All runs, after what has ended since the last look. */
    all() {
      for (const [job, at] of running) {
        const duration = 20_000 * pace.factor;
        // In milliseconds: with a factor of 1, a run stays in the map for 20 seconds.
        if (at + duration > Date.now()) continue;
        running.delete(job);
        log(job === "over" ? "sync" : "pumbility", at, duration, { details: "Started by hand" });
        // The moment at which the import ended, which may be well before this look.
        boardsOf(world).readAt = at + duration;
      }
      return runs;
    },
  };
});

/** The imports of the score site's boards. */
export const endpoints: Endpoints = (app, world) => {
  for (const job of ["over", "pumbility"] as const) {
    const place = `/api/piugame/admin/${job}-ranking`;

    app.get(`${place}/scheduler`, (c) => {
      administrator(c);
      importsOf(world()).all();
      return c.json({
        enabled: true,
        running: importsOf(world()).isRunning(job),
        hour: hours[job],
        minute: 30,
        timezone: "UTC",
        next_run_at: serverTime(nextAt(hours[job])),
        authentication: { configured: true, source: "app account", app_username: "tavoro" },
      } satisfies RankingSchedulerStatus);
    });

    app.post(`${place}/run`, (c) => {
      administrator(c);
      // Without this, an import whose time is up would still count as running and block a new one.
      importsOf(world()).all();
      if (importsOf(world()).isRunning(job)) return refuse(409, "This import is already running");
      importsOf(world()).begin(job);
      return c.json({ started: true }, 202);
    });
  }

  app.get("/api/piugame/admin/over-ranking/runs", (c) => {
    administrator(c);
    const query = c.req.query();
    // One route serves every kind of run. Without a type in the query nothing matches, and the
    // page is empty.
    const asked = importsOf(world())
      .all()
      .filter(({ run_type }) => run_type === query.type);
    return c.json(pageOf(asked, query) satisfies RankingRunsPage);
  });
};
