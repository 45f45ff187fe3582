/*
 * Builds the cards that a message can carry, as the embed fields of their kinds. Calling cardsOf
 * only remembers the world and the people; a card is computed when its own function is called. The
 * order of people matters: some cards come from the first of them who has something to share,
 * others belong to the first person alone. Several cards are undefined when nothing fits, which
 * the caller has to expect.
 */
import type { EmbedFields } from "@/api/records/embeds";
import { challenge, scoreShare } from "@/kit/embeds/scoreEmbeds";
import type { Account } from "../accounts.ts";
import { feedOf } from "../feed/feed.ts";
import { asPlay, type Plays, type WorldPlay } from "../plays.ts";
import { ratingOf } from "../rating.ts";
import { isPass } from "../scoring.ts";
import { broadcastsOf, sessionShare } from "../sessions.ts";
import type { SharedList } from "../songs/sharedLists.ts";
import type { World } from "../world.ts";

/** The types of messages with a card. */
export const cardTypes: Readonly<Record<keyof EmbedFields, string>> = {
  share: "session_share",
  challenge_card: "challenge_card",
  list_share: "list_share",
  link_share: "link_share",
  note_thread: "note_thread",
};

/** Their passes, best first. */
const passesOf = ({ plays: { start } }: World, people: readonly Account[]) =>
  people
    .flatMap(({ id }) => [...start.bests(id).values()])
    .filter(({ result }) => isPass(result))
    .sort((a, b) => ratingOf(b) - ratingOf(a));

const shareOf = (play: WorldPlay | undefined) => play && scoreShare(asPlay(play));

/** The player's latest pass with the one that it beat. */
function lastUpscore(plays: Plays, player: Account): [WorldPlay, WorldPlay] | undefined {
  const passes = plays.of(player.id).filter(({ result }) => isPass(result));
  for (const play of passes.toReversed()) {
    // Takes the first earlier pass on the same chart, in the order of the list. With passes of 900
    // and then 950, the result is the 950 with the 900. If the score isn't higher, the search goes
    // on with the next older pass.
    const before = passes.find(({ chart, at }) => chart === play.chart && at < play.at);
    if (before && before.result.score < play.result.score) return [play, before];
  }
}

/** Something to share, by whoever of them has it. All from before the start: a card stays as it was sent. */
export const cardsOf = (world: World, people: readonly Account[]) => ({
  score: () => shareOf(passesOf(world, people)[0]),
  replay: () => shareOf(passesOf(world, people).find(({ replayUrl }) => replayUrl)),
  upscore() {
    // The pairs are flattened into one list and people without one add nothing, so the first two
    // entries are the pair of the first person who has one.
    const [play, before] = people.flatMap((each) => lastUpscore(world.plays.start, each) ?? []);
    if (!play || !before) return undefined;
    const { score: old_score, grade: old_grade } = before.result;
    return scoreShare({ ...asPlay(play), old_score, old_grade });
  },
  /** By the first of them: whoever sends it says "my score". */
  challenge() {
    const [best] = passesOf(world, people.slice(0, 1));
    return best && challenge(asPlay(best));
  },
  session(facts: EmbedFields["share"] = {}): EmbedFields | undefined {
    const [evening] = people.flatMap((each) => broadcastsOf(world.plays.start, each));
    // Facts passed in win over those of the evening.
    return evening && { share: { ...sessionShare(evening), ...facts } };
  },
  list(list: SharedList | undefined): EmbedFields | undefined {
    if (!list) return undefined;
    const { id, name, items, owner } = list;
    const facts = { sharedListId: id, listName: name, itemCount: items.length };
    return { list_share: { ...facts, ownerUsername: owner.username } };
  },
  post(): EmbedFields | undefined {
    // The first post, in the order of recent(), that one of them wrote by the start. Later posts
    // and other types are passed over.
    const post = feedOf(world)
      .recent()
      .find(
        ({ type, owner, at }) =>
          type === "post" && at <= world.start && owner && people.includes(owner),
      );
    const playerName = post?.owner?.username;
    // Built even if there is no post, but then it isn't used, as the result is undefined.
    const title = `Post by @${playerName}`;
    return post && { link_share: { kind: "link", path: post.link, title, playerName } };
  },
  story(): EmbedFields {
    // The cast stands for a precondition: people can't be empty here, or reading the owner's name
    // fails. The same holds for the note below.
    const [owner] = people as [Account];
    return {
      link_share: {
        kind: "story",
        path: "/messages",
        title: `${owner.username}'s story`,
        storyOwnerId: owner.id,
        storyMediaUrl: "/pictures/story/harbour-20.svg",
        playerName: owner.username,
      },
    };
  },
  note(): EmbedFields {
    const [owner] = people as [Account];
    const noteText = "Looking for somebody to practise doubles with on Sunday mornings ☕";
    return { note_thread: { noteKind: "status", noteText, ownerUsername: owner.username } };
  },
});
