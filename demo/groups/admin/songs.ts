/*
 * Serves three tasks of administrators: filling in song lengths, giving pending songs their
 * charts, and reviewing proposed skills. A pending song is one object that can stand in two lists,
 * its own and the catalogue, where it appears with its first chart and disappears with its last.
 * Since it starts untimed, it then also turns up among the missing durations. Changes to pending
 * songs answer with the whole fresh list. Suggestions stay in one array after review, and their
 * order there carries meaning.
 */
import type { MissingDurations, PendingSongList, SkillReviews } from "@/api/records/adminSongs";
import { administrator, type Call, type Endpoints, refuse } from "../../call.ts";
import { chartTalkOf, skillsOf } from "../../world/charts/talk.ts";
import { createIds, withId } from "../../world/ids.ts";
import { kept } from "../../world/kept.ts";
import { pageOf } from "../../world/paging.ts";
import type { Song, StepChart } from "../../world/songs/songs.ts";
import { serverTime } from "../../world/time.ts";
import type { World } from "../../world/world.ts";

/**
 * Makes chart labels with the level behind it: Single 7 becomes S7 and CoOp 3 becomes C3, but UCS
 * stays whole.
 */
const letterOf = (mode: string) => (mode === "UCS" ? mode : mode.charAt(0));

const awaited: readonly [title: string, artist: string, hasJacket: boolean][] = [
  ["Kettle Steam Symphony", "Odd Socks Quartet", true],
  ["Late Train to Brackenford", "Ivo Marsh feat. The Platform Nine Brass Ensemble", true],
  ["Glass Elevator", "", true],
  ["고요한 계단 (Quiet Stairs)", "Haneul", false],
  ["Seventeen Ways to Leave a Dance Floor Without Being Seen", "PAPERCLIP", true],
];

/** Songs that the score site knows, and for which the catalogue has no charts yet. */
const pendingSongsOf = kept(() => {
  const nextId = createIds("pending song");
  // The place in the list decides the Steam flag: the first, third and fifth song have it. The 120
  // seconds are a filler, which isUntimed marks as such.
  return awaited.map(([title, artist, hasJacket], place) => ({
    id: nextId(),
    isResolved: false,
    song: {
      title,
      artist,
      jacket: hasJacket ? `/pictures/jacket/${encodeURIComponent(title)}.svg` : "",
      release: null,
      phoenix2Exclusive: true,
      steamLinkExclusive: place % 2 === 0,
      bpm: null,
      seconds: 120,
      isUntimed: true,
      charts: [],
    } as Song,
  }));
});

/**
 * Both ends are included. The keys are also the modes that the list offers as valid, so a new mode
 * needs just an entry here.
 */
const levelRanges: Record<string, [number, number]> = {
  Single: [1, 26],
  Double: [1, 29],
  CoOp: [2, 5],
};

/**
 * Resolved songs are left out unless asked for. The routes that change something don't ask, so a
 * song just resolved is missing from their answer.
 */
const pendingList = (world: World, withResolved = false): PendingSongList => ({
  songs: pendingSongsOf(world)
    .filter(({ isResolved }) => withResolved || !isResolved)
    .map(({ id, song }) => ({
      id,
      title: song.title,
      artist: song.artist,
      jacket_url: song.jacket,
      steam_link_exclusive: song.steamLinkExclusive,
      charts: song.charts.map(({ id, mode, level }) => ({ id, mode, level })),
    })),
  level_ranges: levelRanges,
  valid_modes: Object.keys(levelRanges),
});

/** The catalogue lists a song as long as it has charts. */
function catalogue({ songs: { songs } }: World, song: Song) {
  // Has to run after the charts have changed, as it compares their number with the song's
  // presence. A second chart finds the song already there and adds nothing.
  const place = songs.indexOf(song);
  if (place < 0 && song.charts.length) songs.push(song);
  if (place >= 0 && !song.charts.length) songs.splice(place, 1);
}

/** What only administrators do to songs: their lengths, the charts of new ones, and the skills that players propose. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/songs/admin/durations/missing", (c) => {
    administrator(c);
    const { q = "", ...asked } = c.req.query();
    const { songs } = world().songs;
    // Kept apart from the search, so that the coverage below counts the whole catalogue whatever
    // was searched for.
    const missing = songs.filter(({ isUntimed }) => isUntimed);
    // The line break keeps a search from matching across the end of the title and the start of the
    // artist.
    const found = missing.filter(({ title, artist }) =>
      `${title}\n${artist}`.toLowerCase().includes(q.toLowerCase()),
    );
    const { rows, ...counts } = pageOf(found, asked);
    return c.json({
      ...counts,
      results: rows.map((song) => ({
        song_group_key: song.title,
        title: song.title,
        artist: song.artist,
        jacket_url: song.jacket,
        chart_labels: song.charts.map(({ mode, level }) => letterOf(mode) + level),
      })),
      coverage: {
        total_songs: songs.length,
        with_duration: songs.length - missing.length,
        missing_duration: missing.length,
      },
    } satisfies MissingDurations);
  });

  app.put("/api/songs/admin/durations", async (c) => {
    administrator(c);
    const { song_group_key: key, duration_seconds: seconds } = await c.req.json<{
      song_group_key: string;
      duration_seconds: number;
    }>();
    // The title is the key that the list of missing durations gave out; if two songs share it, the
    // first is taken.
    const song = world().songs.songs.find(({ title }) => title === key);
    if (!song) return refuse(404, "No such song");
    // Refuses 0, 90.5 and also "90", since a string is no integer here.
    if (!Number.isInteger(seconds) || seconds < 1) return refuse(400, "A length is in seconds");
    // Clearing the flag is what takes the song off the missing list; the seconds alone wouldn't.
    Object.assign(song, { seconds, isUntimed: false });
    return c.json({ ok: true });
  });

  const pendingSongs = "/api/song-admin/pending-songs";
  // Doesn't check the caller, so each route calls administrator before it.
  const askedSong = (c: Call) =>
    withId(pendingSongsOf(world()), c.req.param("id")) ?? refuse(404, "No such song");

  app.get(pendingSongs, (c) => {
    administrator(c);
    return c.json(pendingList(world(), !!c.req.query("include_resolved")));
  });

  app.patch(`${pendingSongs}/:id`, async (c) => {
    administrator(c);
    const pending = askedSong(c);
    const { steam_link_exclusive: steam, resolved } = await c.req.json<{
      steam_link_exclusive?: boolean;
      resolved?: boolean;
    }>();
    // Compared with undefined, because false is a real value here: it clears the flag.
    if (steam !== undefined) pending.song.steamLinkExclusive = steam;
    if (resolved !== undefined) pending.isResolved = resolved;
    return c.json(pendingList(world()));
  });

  app.post(`${pendingSongs}/:id/charts`, async (c) => {
    administrator(c);
    const { song } = askedSong(c);
    const { mode, level } = await c.req.json<{ mode: string; level: number }>();
    const [lowest, highest] = levelRanges[mode] ?? refuse(400, "No such mode");
    // Put as a negated range so that a missing level, which fails both comparisons, is refused as
    // well. For CoOp, 2 and 5 pass and 6 doesn't.
    if (!(level >= lowest && level <= highest)) return refuse(400, "No such level");
    if (song.charts.some((chart) => chart.mode === mode && chart.level === level)) {
      return refuse(409, `${song.title} has ${mode} ${level} already.`);
    }
    // The chart is named by letter and level, as in D12. It must be added before catalogue looks
    // at the song's charts.
    world().songs.addChart(song, mode.charAt(0) + level);
    catalogue(world(), song);
    return c.json(pendingList(world()));
  });

  app.delete("/api/song-admin/charts/:id", (c) => {
    administrator(c);
    const chart = world().songs.chart(c.req.param("id"));
    // Just the charts of pending songs can be removed, resolved ones included; a chart of another
    // song gets the same 404 as an unknown one.
    const isNew = pendingSongsOf(world()).some(({ song }) => song === chart?.song);
    if (!chart || !isNew) return refuse(404, "No such chart");
    world().songs.removeChart(chart);
    catalogue(world(), chart.song);
    return c.json(pendingList(world()));
  });

  const reviews = "/api/song-admin/skill-suggestions";
  // Filtered anew at each call, so a suggestion drops out as soon as its status changes. The array
  // is new, but the suggestions in it are the stored ones.
  const waiting = () =>
    chartTalkOf(world()).suggestions.filter(({ status }) => status === "pending");

  app.get(`${reviews}/pending`, (c) => {
    administrator(c);
    // The query gives strings, hence the Number calls: without them, an offset of "20" and a limit
    // of "10" would add up to "2010" instead of 30.
    const { limit = 100, offset = 0 } = c.req.query();
    const all = waiting();
    return c.json({
      suggestions: all
        .slice(Number(offset), Number(offset) + Number(limit))
        .map(({ id, chartId, userId, skills, at }) => {
          const chart = world().songs.chart(chartId) as StepChart;
          return {
            id,
            chart: {
              chart_id: chartId,
              title: chart.song.title,
              artist: chart.song.artist,
              jacket_url: chart.song.jacket,
              mode: chart.mode,
              level: chart.level,
            },
            current_skills: skillsOf(chartTalkOf(world()), chart),
            skills,
            proposer: { id: userId, username: world().account(userId)?.username ?? "" },
            created_at: serverTime(at),
          };
        }),
      total: all.length,
      offset: Number(offset),
    } satisfies SkillReviews);
  });

  const review = async (c: Call, status: "approved" | "rejected") => {
    administrator(c);
    // Searched among the waiting ones, so an unknown id gets the same refusal as a reviewed one.
    const asked = withId(waiting(), c.req.param("id"));
    if (!asked) return refuse(409, "This suggestion has been reviewed already.");
    const { review_note } = await c.req.json<{ review_note: string }>();
    // A rejection needs a note; an approval can do without.
    if (status === "rejected" && !review_note) return refuse(400, "Say what should change");
    // Other waiting suggestions for the same chart. An approval rejects them, while a rejection
    // leaves them waiting.
    const rivals = waiting().filter((other) => other !== asked && other.chartId === asked.chartId);
    Object.assign(asked, { status, review_note });
    if (status === "approved") {
      for (const rival of rivals) rival.status = "rejected";
      // The last one that was approved counts.
      const { suggestions } = chartTalkOf(world());
      // The splice runs before the push, so the suggestion moves to the end rather than being
      // doubled.
      suggestions.push(...suggestions.splice(suggestions.indexOf(asked), 1));
    }
    return c.json({ ok: true });
  };
  app.post(`${reviews}/:id/approve`, (c) => review(c, "approved"));
  app.post(`${reviews}/:id/reject`, (c) => review(c, "rejected"));
};
