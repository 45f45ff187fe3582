/*
 * Picks the best replays, score gains and clears for a daily overview. Replays come from the plays
 * themselves, the other two from feed items of the matching type. All become candidates with a
 * time and a worth, which `bestOf` narrows to one period, ranks and cuts to the same length.
 * Hidden players are dropped before the ranking, so they take no places from others.
 */
import type { DailyHighlights, HighlightItem } from "@/api/records/highlights";
import type { Play } from "@/api/records/plays";
import { parseList } from "@/lib/jsonList";
import { readNumber } from "@/lib/numbers";
import type { Account } from "./accounts.ts";
import { feedOf, type StoredItem } from "./feed/feed.ts";
import { asPlay } from "./plays.ts";
import { day, serverTime } from "./time.ts";
import type { World } from "./world.ts";

const mostItems = 8;

/**
 * Worth is compared only within one list, so its unit may differ: a score, a gain in score or a
 * level.
 */
type Candidate<Item> = { at: number; worth: number; item: Item };

const dayOf = (at: number) => serverTime(at).slice(0, 10);

/** The best of the last 24 hours or, if there were none, of the latest day that had any. */
function bestOf<Item>(candidates: readonly Candidate<Item>[]) {
  const today = candidates.filter(({ at }) => at > Date.now() - day);
  // The 0 keeps the maximum finite when there are no candidates.
  const latest = dayOf(Math.max(0, ...candidates.map(({ at }) => at)));
  // The first choice is a rolling 24 hours, the second everything that shares the newest
  // candidate's day key.
  const chosen = today.length ? today : candidates.filter(({ at }) => dayOf(at) === latest);
  // Copied because sorting works in place and `chosen` may be the caller's array.
  const items = [...chosen]
    .sort((a, b) => b.worth - a.worth)
    .slice(0, mostItems)
    .map(({ item }) => item);
  // An empty list doesn't count as a fallback. `latest` comes from all candidates.
  return { items, isFallback: !today.length && items.length > 0, latest };
}

const playerOf = ({ username, avatar, nationality }: Account) => ({
  username,
  avatar,
  nationality,
});

/** The charts of an item; titles aren't charts. The older form has only one, in the item's own fields. */
const chartsOf = ({ fields }: StoredItem) =>
  parseList<Play>(fields.upscores_json ?? fields.clears_json ?? [fields as Play]).filter(
    ({ chart_id }) => chart_id,
  );

export function highlightsOf(world: World, hidden: readonly string[]): DailyHighlights {
  const isShown = (player?: Account): player is Account => !!player && !hidden.includes(player.id);
  const replays = world.plays.all
    .filter(({ replayUrl, player }) => replayUrl && isShown(player))
    .map((play): Candidate<HighlightItem> => {
      const { user_id, ...item } = asPlay(play);
      const { nationality } = play.player;
      return {
        at: play.at,
        worth: play.result.score,
        item: { ...item, play_id: play.id, nationality },
      };
    });
  // An item with several charts yields one candidate for each, all with the item's id. `create`
  // supplies worth and content, the time is added here.
  const newsOf = <Item>(
    type: string,
    create: (play: HighlightItem, id: number) => Omit<Candidate<Item>, "at">,
  ) =>
    feedOf(world)
      .recent()
      .filter((item) => item.type === type)
      .flatMap((item) => {
        const { owner, at, id } = item;
        if (!isShown(owner)) return [];
        // The time of the play itself counts if it is known, otherwise that of the feed item.
        return chartsOf(item).map((play) => ({
          at: world.plays.play(play.play_id)?.at ?? at,
          ...create({ ...play, ...playerOf(owner) }, Number(id)),
        }));
      });
  // Ranked by gain: going from 950,000 to 962,000 is worth 12,000, whatever the level.
  const upscores = newsOf("upscore", (play, upscore_id) => ({
    worth: readNumber(play.new_score) - readNumber(play.old_score),
    item: { ...play, upscore_id },
  }));
  // Clears of equal level keep the order of the feed, as sorting is stable.
  const clears = newsOf("clear", (play, clear_id) => ({
    worth: readNumber(play.level),
    item: { ...play, clear_id },
  }));
  const [topReplays, topUpscores, topClears] = [bestOf(replays), bestOf(upscores), bestOf(clears)];
  return {
    topReplays: topReplays.items,
    topUpscores: topUpscores.items,
    topClears: topClears.items,
    topReplaysIsFallback: topReplays.isFallback,
    topReplaysDateKey: topReplays.latest,
    topUpscoresIsFallback: topUpscores.isFallback,
    topClearsIsFallback: topClears.isFallback,
  };
}
