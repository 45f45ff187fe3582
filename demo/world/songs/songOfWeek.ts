/*
 * Makes up the week's picks, in which players present a chart with a caption, and the talk below
 * them. A line of distinct charts is chosen first; then each caption is joined by its index to an
 * owner, a time and a chart, so those lists must stay in step. The two newest picks get their
 * comments before one older pick from the previous week goes to the end. The result hands out the
 * array together with its source of ids, so that later picks can continue both.
 */
import type { Account } from "../accounts.ts";
import { commentsOf } from "../comments.ts";
import { popularCharts } from "../habits.ts";
import { createIds } from "../ids.ts";
import { kept } from "../kept.ts";
import { createRandom } from "../random.ts";
import { day, minute } from "../time.ts";
import { chartName, type Topic } from "../topics.ts";
import { weekKeyOf } from "../weeks.ts";
import type { World } from "../world.ts";
import type { StepChart } from "./songs.ts";
import { challengeChart, sinceMonday } from "./weekChallenge.ts";

export type StoredPick = {
  id: number;
  owner: Account;
  at: number;
  /** Each player has one pick a week. */
  week: string;
  chart: StepChart;
  caption: string;
  isChallenge: boolean;
};

type Words = readonly [caption: string, isChallenge?: true];

/** The first is mina's. */
const captions: readonly Words[] = [
  ["Twelve tries, and the last run still eats me. Show me how it’s done.", true],
  [""],
  ["이번 주는 이 곡만 합니다.", true],
  ["Two of us, one pad, no plan."],
  [
    "My first song ever, nine years ago, on a machine whose left pad only worked if you apologised to it. I still can’t do the gallops in the second verse, I still try every week, and I still hum it all the way home. If you see me at cabinet 2 on Thursday, come and dance it with me.",
  ],
  ["Easier than it looks. Promise.", true],
  ["¡Solo el estribillo ya vale la semana!"],
  [""],
  ["Warm-up, cool-down, everything in between."],
];

const talk = [
  "Challenge accepted. See you on Wednesday.",
  "Oh no, not this one again 😅",
  "Left foot first after the break, then it almost dances itself.",
  "이 곡 최고예요!",
  "I have been avoiding this chart since spring, so thank you for nothing.",
  "¿Con barra o sin barra?",
  "Passed it at last! By one heart, but passed.",
  "My knees have seen your pick and would like a word.",
  "Who is up for it after the tournament?",
];

/** A chart that everybody knows, then some that were played this week. On a Monday there are hardly any, so others follow. */
function chooseCharts({ plays, songs }: World, week: string) {
  // The second popular chart is skipped here because `challengeChart` returns that very one, which
  // leads the line below. The favourite comes only after the other popular charts. All charts of
  // the world close the line, so it doesn't run short in a quiet week, and the set keeps just the
  // first place of a chart that turns up twice.
  const [favourite, , ...others] = popularCharts(songs);
  const played = plays.start.all.filter(({ at }) => weekKeyOf(at) === week);
  const charts = played.slice(0, 5).map(({ chart }) => chart);
  const first = challengeChart(songs);
  return [...new Set([first, ...charts, ...others, favourite, ...songs.charts])] as StepChart[];
}

/** Comments are added below, so none are made up for it. */
export const pickTopic = (pick: StoredPick): Topic => ({
  id: pick.id,
  type: "song_of_week",
  name: "song of the week",
  about: chartName(pick.chart),
  link: `/song-of-the-week/${pick.id}`,
  owner: pick.owner,
  at: Number.POSITIVE_INFINITY,
});

function discuss(world: World, [first, second]: readonly StoredPick[], people: Account[]) {
  const comments = commentsOf(world);
  const [ana, ben] = people as [Account, Account];
  const say = (pick: StoredPick, author: Account, content: string, ago: number) =>
    comments.add({ topic: pickTopic(pick), author, content, at: world.start - ago * minute });
  if (!first || !second) return;
  say(second, ana, "Saving this for the weekend.", 34);
  // Nine remarks, from 190 minutes before the start down to 190 - 17 * 8 = 54. The remainder lets
  // people speak again if there are fewer of them than remarks. Only the first remark is needed
  // afterwards, as the one that gets an answer.
  const [opener] = talk.map((content, index) =>
    say(first, people[index % people.length] as Account, content, 190 - 17 * index),
  );
  const answer = say(first, first.owner, "Bring water!", 30);
  answer.parent = opener;
  // Other clients let people answer an answer.
  say(first, ben, "And a second shirt.", 24).parent = answer;
  const grumble = world.byName("grumble");
  if (grumble) say(first, grumble, "This again? Pick a real song.", 12);
}

/** Everybody's song of the week, latest first. */
export const songOfWeekOf = kept((world) => {
  const { start, players } = world;
  const random = createRandom("song of the week");
  const nextId = createIds("song of the week");
  const week = weekKeyOf(start);
  const charts = chooseCharts(world, week);
  const [mina, ...others] = players.filter(({ guidelines_accepted }) => guidelines_accepted);
  const owners = [mina as Account, ...random.sample(others, captions.length - 1)];
  const all = captions.map(([caption, isChallenge = false], index): StoredPick => {
    // Spreads the picks over the time since Monday, latest first, without reaching either end.
    // With 55 hours gone and nine captions, the steps are 55 / 11 = 5 hours: the first pick is 5
    // hours old and the last 45, so all belong to this week.
    const at = start - (sinceMonday(start) * (index + 1)) / (captions.length + 2);
    const chart = charts[index] as StepChart;
    return { id: nextId(), owner: owners[index] as Account, at, week, chart, caption, isChallenge };
  });
  discuss(world, all, others);
  // Seven days back is before every pick above, so adding this one last keeps the order. Its other
  // week key lets the same owner have a second pick.
  const lastWeek = start - 7 * day;
  all.push({
    id: nextId(),
    owner: mina as Account,
    at: lastWeek,
    week: weekKeyOf(lastWeek),
    chart: charts.at(-1) as StepChart,
    caption: "Last week’s love.",
    isChallenge: false,
  });
  return { nextId, all };
});
