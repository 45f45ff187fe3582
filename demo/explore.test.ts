/*
 * Compares the views of one player's plays with each other: activity card, day page, recent plays,
 * people search and feed. They must agree on the same day, and a score added to the world must
 * show in them at once. All tests share one service that is never reset, and the second adds a
 * play to it, so the first sees the world as it was built.
 */
import type { ActivityPage, PeoplePage, PlayerDay } from "@/api/records/explore";
import type { Play } from "@/api/records/plays";
import type { FeedItem } from "@/api/records/social";
import { utcDayKey } from "@/lib/time/days";
import { createAsk } from "./ask";
import { createService } from "./service";
import { pumbilityOf } from "./world/users";

const service = createService();
const ask = createAsk(service);
const { world } = service;

const cards = async () =>
  (await ask<ActivityPage>("/api/explore/activity?limit=400", "mina")).answer.cards ?? [];

test("a card, the day's page, the heat map and the profile agree", async () => {
  const mina = world.byName("mina");
  // This takes mina's first card. It has to be her latest day, because `last_played_day` is
  // compared with it below.
  const card = (await cards()).find(({ username }) => username === "mina");
  const path = `/api/explore/day?user_id=${mina?.id}&date=${card?.day}`;
  const { day } = (await ask<{ day: PlayerDay }>(path, "mina")).answer;
  expect(day.totals).toMatchObject({
    plays: card?.plays,
    steps: card?.steps,
    pumbility_gain: card?.pumbility_gain,
    new_clears: card?.new_clear_count,
  });
  expect(day.plays).toHaveLength(card?.plays ?? 0);

  const year = card?.day.slice(0, 4);
  const heat = await ask<{ plays: Play[] }>(
    `/api/piugame/recently-played/${mina?.id}?sort=desc&year=${year}`,
    "mina",
  );
  // Both sides are UTC, so the day key is simply the beginning of the timestamp.
  const onDay = heat.answer.plays.filter(({ played_at_utc }) =>
    played_at_utc?.startsWith(card?.day ?? ""),
  );
  // Sorted, because only the set of plays has to agree and not their order.
  expect(onDay.map(({ id }) => id).sort()).toEqual(day.plays?.map(({ id }) => id).sort());

  const { answer } = await ask<PeoplePage>("/api/explore/people?q=MIN", "juno");
  expect(answer.people?.[0]).toMatchObject({
    id: mina?.id,
    last_played_day: card?.day,
    pumbility: day.rating?.pumbility,
  });
});

test("a new score is on top at once, and has raised the rating by what its card tells", async () => {
  const mina = world.byName("mina");
  if (!mina) throw new Error();
  const before = pumbilityOf(world, mina);
  // She must have no best on this chart yet, so that the score is a new one and not a try below an
  // old best.
  const chart = world.songs.charts.find(
    ({ id, mode, level }) =>
      mode === "Single" && level === 26 && !world.plays.bests(mina.id).has(id),
  );
  if (!chart) throw new Error();
  world.plays.add(mina, { chart, score: 990_000 });
  const [card] = await cards();
  expect(card).toMatchObject({ username: "mina", day: utcDayKey(Date.now()) });
  const gain = card?.pumbility_gain ?? 0;
  expect(gain).toBeGreaterThan(0);
  // The card may be off by less than 2: a rating that goes from 20,000 to 20,101 fits a gain of
  // 100.
  expect(Math.abs(pumbilityOf(world, mina) - before - gain)).toBeLessThan(2);
  const { answer } = await ask<FeedItem[]>("/api/social/feed?scope=me", "mina");
  expect(answer[0]).toMatchObject({ song_title: chart.song.title, pumbility_gain: gain });
});
