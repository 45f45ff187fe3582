/*
 * Serves the song catalogue and the page of a single chart. Records from the world are reshaped
 * into what the client expects, with a player's bests looked up by chart id and laid over them.
 * The chart page combines three independent parts: facts about the chart, the results of one
 * player, and the bests of the players somebody follows. Nothing here changes the world.
 */
import type { Chart, ChartDetail, SongGroup } from "@/api/records/songs";
import { type Call, type Endpoints, refuse } from "../../call.ts";
import { archivedGrade, archiveOf } from "../../world/archive.ts";
import { chartDifficulty } from "../../world/charts/difficulty.ts";
import { chartTalkOf, skillsOf } from "../../world/charts/talk.ts";
import { asChartPlay, bestReplay, type WorldPlay } from "../../world/plays.ts";
import { isPass } from "../../world/scoring.ts";
import { playsLike, type Song, type StepChart } from "../../world/songs/songs.ts";
import { serverTime } from "../../world/time.ts";
import type { World } from "../../world/world.ts";

export function asChart(chart: StepChart, bests: ReadonlyMap<number, WorldPlay>): Chart {
  // A chart without a best gets null for score and grade and counts as not passed. A best with
  // score 0 is also shown as null, while is_pass is still judged from the result itself.
  const best = bests.get(chart.id)?.result;
  return {
    chart_id: chart.id,
    mode: chart.mode,
    level: chart.level,
    plays_like: playsLike(chart),
    best_score: best?.score || null,
    best_grade: best?.score ? best.grade : null,
    is_pass: !!best && isPass(best),
  };
}

const asSongGroup = (song: Song, bests: ReadonlyMap<number, WorldPlay>): SongGroup => ({
  song_group_key: song.title,
  title: song.title,
  artist: song.artist,
  jacket_url: song.jacket,
  is_phoenix2_exclusive: song.phoenix2Exclusive,
  steam_link_exclusive: Number(song.steamLinkExclusive),
  release: song.release,
  charts: song.charts.map((chart) => asChart(chart, bests)),
});

/** A player's results on a chart, in this and the earlier version of the game. */
function viewerPart(world: World, chart: StepChart, viewerId = ""): ChartDetail {
  const viewer = world.account(viewerId);
  // Without a known viewer the empty object adds nothing when it is spread into the answer, so the
  // page still works and just lacks the player's part.
  if (!viewer) return {};
  const plays = world.plays.on(chart.id).filter(({ player }) => player === viewer);
  const best = world.plays.bests(viewer.id).get(chart.id);
  // The archive may be missing for a player, or lack this chart. Either way phoenix1_best ends up
  // undefined and drops out of the JSON.
  const earlier = archiveOf(world, viewer.id)?.bests.get(chart.id);
  const ownVideo = chartTalkOf(world).videos.find(
    ({ userId, chartId }) => userId === viewer.id && chartId === chart.id,
  );
  // A best that isn't a pass is given as null, though the play still appears in the history.
  // original_level is set only when the chart's level has changed: a chart that went from 20 to 21
  // reports 20, and one that stayed at 21 reports nothing.
  return {
    user_summary: {
      user: { username: viewer.username, avatar: viewer.avatar },
      best: best && isPass(best.result) ? asChartPlay(best) : null,
      highest_replay: bestReplay(plays),
      phoenix1_best: earlier && {
        ...earlier.result,
        grade: archivedGrade(earlier.result),
        original_level: chart.earlierLevel === chart.level ? undefined : chart.earlierLevel,
        date_played: serverTime(earlier.at),
      },
    },
    history: plays.map(asChartPlay),
    user_youtube_url: ownVideo?.url ?? "",
  };
}

/** The bests of everybody a player follows, highest first. */
function friendRecords({ account, plays }: World, chart: StepChart, followerId = "") {
  // Followed players without a best on this chart yield an empty array, which flatMap drops, so
  // they take no place in the list. An unknown follower gives an empty list.
  const bests = [...(account(followerId)?.follows ?? [])].flatMap(
    (id) => plays.bests(id).get(chart.id) ?? [],
  );
  // flatMap has just built this array, so sorting it in place disturbs no shared data.
  return bests
    .sort((a, b) => b.result.score - a.result.score)
    .map((best) => {
      const { id, username, avatar } = best.player;
      // The replay is chosen from all of the player's plays on the chart, so it may belong to a
      // different play than the best.
      const own = plays.on(chart.id).filter(({ player }) => player.id === id);
      return {
        user: { id, username, avatar },
        best: asChartPlay(best),
        highest_replay: bestReplay(own),
      };
    });
}

/** The catalogue and chart pages. */
export const endpoints: Endpoints = (app, world) => {
  // Both chart routes look their chart up here, so an unknown id gets the same 404 from each.
  const askedChart = (c: Call) =>
    world().songs.chart(c.req.param("id")) ?? refuse(404, "No such chart");

  app.get("/api/songs/library", (c) => {
    const { songs, charts } = world().songs;
    // The bests are fetched once for the whole catalogue, and each chart then needs just a lookup
    // by id.
    const bests = world().plays.bests(c.req.query("user_id") ?? "");
    return c.json({
      songs: songs.map((song) => asSongGroup(song, bests)),
      total_songs: songs.length,
      total_charts: charts.length,
    });
  });

  // All charts of a song share its jacket, so no chart needs its own entry.
  app.get("/api/songs/jacket-map", (c) =>
    c.json(
      Object.fromEntries(
        world().songs.songs.map(({ title, jacket }) => [
          title.toLowerCase().replace(/\s+/g, " ").trim(),
          jacket,
        ]),
      ),
    ),
  );

  app.get("/api/songs/chart/:id", (c) => {
    const chart = askedChart(c);
    const { song } = chart;
    // The two ids are separate: user_id picks whose results fill the page, and follow_from_user_id
    // picks whose follows make up friend_records. Either can be left out.
    const { user_id, follow_from_user_id } = c.req.query();
    // duration_seconds is null for songs marked untimed, even if a length is stored.
    return c.json({
      chart: {
        title: song.title,
        artist: song.artist,
        mode: chart.mode,
        level: chart.level,
        plays_like: playsLike(chart),
        bpm: song.bpm,
        duration_seconds: song.isUntimed ? null : song.seconds,
        jacket_url: song.jacket,
        skills: skillsOf(chartTalkOf(world()), chart),
        is_phoenix2_exclusive: song.phoenix2Exclusive,
        steam_link_exclusive: song.steamLinkExclusive,
        tier_name: chart.tier,
      },
      ...viewerPart(world(), chart, user_id),
      friend_records: friendRecords(world(), chart, follow_from_user_id),
      official_video_id: chart.videoId,
    } satisfies ChartDetail);
  });

  app.get("/api/songs/chart/:id/difficulty", (c) =>
    c.json(chartDifficulty(world(), askedChart(c), c.get("user"))),
  );
};
