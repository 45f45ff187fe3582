/*
 * Keeps the comment threads of all topics and invents the older ones the moment somebody first
 * asks for them. Reading, counting, adding and removing all go through `on`, which creates a
 * missing thread and has `begin` fill it. `begin` writes through `add`, which calls `on` again, so
 * the empty thread must be stored before it is filled. Names, texts and times come from a
 * generator seeded with the topic, while ids come from one counter for all threads.
 */
import { type Account, hiddenFrom } from "./accounts.ts";
import { createIds } from "./ids.ts";
import { kept } from "./kept.ts";
import { takeBack } from "./notify.ts";
import { createRandom, hash } from "./random.ts";
import { day } from "./time.ts";
import { excerpt, type Topic } from "./topics.ts";
import type { World } from "./world.ts";

/**
 * The topic and the author are references to the objects themselves, and are compared by identity
 * when comments are removed.
 */
export type StoredComment = {
  id: number;
  topic: Topic;
  author: Account;
  /** The comment it replies to. */
  parent?: StoredComment;
  content: string;
  at: number;
  /**
   * Who pumped it, and when.
   */
  pumps: Map<Account, number>;
};

/**
 * Ordinary threads have at most 8 comments and never run out of these. The one with forty does,
 * and then picks repeats.
 */
const remarks = [
  "That second half, how?!",
  "Clean. Not one miss in the drills.",
  "축하해요! 드디어 해냈네요 🎉",
  "I was standing behind you and still don't believe it.",
  "¡Qué bestia! Enséñame ese giro del final.",
  "Okay but the footwork at the bridge 👀",
  "Keren banget! Minggu depan main bareng ya?",
  "The bar or no bar question is settled then.",
  "You make it look like a warm-up.",
  "다음엔 더블로 도전!",
  "Two more greats and it was the next grade. Painful.",
  "Which pad was that? The left one eats my down arrows.",
  "🔥🔥🔥",
  "Been chasing this one since spring. Well played.",
  "Trop fort, bravo !",
  "My knees hurt from watching.",
  "Saved for when I need a reason to practise.",
  "I owe you a drink from the fridge.",
  "Te toca subir el video ahora.",
  "Stamina monster.",
  "すごい、きれいに踏めてる！",
  "Was this before or after three rounds of doubles?",
  "Finally somebody who likes this chart as much as I do.",
  "Aku masih gagal di bagian tangga itu, ada tips?",
  "That grade looks good on you.",
  "See you on Thursday, bring that energy.",
  "그 구간 어떻게 밟아요? 저는 항상 꼬여요.",
  "Respect for going back to it after last week.",
  "Nobody told me this was allowed on a Monday.",
];

/**
 * Added last to the shuffled remarks and taken from the end, so it opens the busiest thread.
 */
const longRemark =
  "I went back and forth on this chart for months, so here is what helped me: play the first minute at two thirds of the speed you think you need, breathe out on every hold, and stop looking at the life bar. The run in the middle is only hard because everybody speeds up before it starts. Let it come to you, lead with the left foot, and by the time the crossovers arrive you'll have enough left to enjoy them. It took me forty tries and one pair of shoes.";

const eventRemarks = [
  "Thank you for organising this!",
  "More of these, please.",
  "¡Qué buena idea!",
  "Whoever is new: say hello. Nobody bites.",
  "이런 모임 너무 좋아요 💜",
  "I always say that I’ll leave early, and I never do.",
  "Everybody at work has heard of it by now.",
  "Is this every month? It should be.",
];

const answers = [
  "Thank you! 😊",
  "That made my day.",
  "고마워요!",
  "Next week, same time?",
  "Jajaja, cuando quieras.",
  "I was thinking the same.",
];

/** What one player finds to say about everything. */
const grumbles = [
  "Overrated.",
  "Seen better.",
  "And for this I opened the app?",
  "Wake me when it’s over.",
  "It was better last year.",
  "Nobody needs this.",
  "No.",
];

/** Comment counts, in rotation. */
const sizes = [8, 2, 1, 4, 0, 3, 5];

/** The post that has forty, with a long one. Its id changes with the number of posts before it. */
const busiest = 5211591;

/**
 * The id, time and pumps may be left out; `add` fills them in.
 */
type NewComment = Pick<StoredComment, "topic" | "author" | "content"> & Partial<StoredComment>;

/** Threads are generated on first use, always the same for the same topic. New topics start without comments. */
function createComments(world: World) {
  const { regulars, start } = world;
  const nextId = createIds("comment");
  // The key is the topic's id without its type, so ids must differ between types as well.
  const threads = new Map<number, StoredComment[]>();
  const grumble = regulars.find(({ username }) => username === "grumble");

  // The defaults come before the spread, so generated comments can bring their own time and pumps.
  // As `on` runs first, a new comment lands behind the invented ones, even if nobody has read the
  // thread yet.
  const add = (comment: NewComment) => {
    const written = { id: nextId(), at: Date.now(), pumps: new Map(), ...comment };
    on(comment.topic).push(written);
    return written;
  };

  function begin(topic: Topic) {
    // Not earlier: accounts can be deleted.
    const polite = regulars.filter((each) => each !== grumble);
    // Every choice below depends on this seed, so a thread does not change with the moment it is
    // first read.
    const seed = hash(`${topic.type} ${topic.id}`);
    const random = createRandom(seed);
    // A seed of 10 gives 10 % 7 = 3, and so 4 comments.
    const count = topic.id === busiest ? 40 : (sizes[seed % sizes.length] as number);
    const size = topic.at >= start ? 0 : count;
    const words = topic.type === "event" ? eventRemarks : remarks;
    const fresh = random.sample(words, words.length);
    if (topic.id === busiest) fresh.push(longRemark);
    // Never longer than the topic has existed, otherwise comments could be older than what they
    // comment on.
    const age = Math.min(random.int(1, 5) * day, start - topic.at);
    // The comment that may be answered next. An answer or a grumble clears it, so generated
    // replies go one level deep and follow directly after their parent.
    let opener: StoredComment | undefined;
    for (let n = 1; n <= size; n++) {
      // The third comment belongs to the grumbler, if there is one. The value is the account
      // itself, which serves as author below.
      const rude = n === 3 && regulars.find((each) => each === grumble);
      // This is the comment being answered, not just a flag: the chain ends in the opener. Plays
      // get no answers. Where the topic has an owner, the owner is the one who answers.
      const answer = topic.type !== "play" && !rude && n > 1 && random.chance(0.35) && opener;
      const content = answer ? random.pick(answers) : fresh.pop();
      // Spreads the comments evenly between the two ends: with 3 of them over 4 days they are 3, 2
      // and 1 days old at the start.
      const at = start - (age * (size + 1 - n)) / (size + 1);
      const somebody = rude || random.pick(polite);
      const comment = add({
        topic,
        author: (answer && topic.owner) || somebody,
        content: (rude ? grumbles[seed % grumbles.length] : content) ?? random.pick(words),
        parent: answer || undefined,
        at,
        pumps: new Map(random.sample(polite, random.int(-3, 6)).map((fan) => [fan, at])),
      });
      // Answered once, and nobody thanks themselves or whoever is rude.
      opener = answer || rude || comment.author === topic.owner ? undefined : comment;
    }
  }

  /** All comments on it, oldest first. */
  function on(topic: Topic) {
    // Hands out the stored list itself. Setting it before `begin` matters: without the entry, each
    // `add` in there would begin the thread anew, without end.
    const thread = threads.get(topic.id) ?? [];
    if (!threads.has(topic.id)) {
      threads.set(topic.id, thread);
      begin(topic);
    }
    return thread;
  }

  // Builds a new array, so a caller may remove comments while going through it.
  const all = () => [...threads.values()].flat();

  return {
    on,
    /** How many of them the viewer gets to see. */
    count(topic: Topic, viewer?: Account) {
      // Replies count too; only comments by authors hidden from this viewer are left out.
      const hidden = hiddenFrom(viewer, world.accounts);
      return on(topic).filter(({ author }) => !hidden.includes(author.id)).length;
    },
    add,
    /** All that have been read so far. */
    all,
    // Compares as strings, so an id taken from an address works as well as a number. It finds
    // nothing in threads that have not been read.
    find: (id: unknown) => all().find((comment) => String(comment.id) === String(id)),
    /** Also removes the replies. */
    remove(comment: StoredComment) {
      const { id, link } = comment.topic;
      const thread = on(comment.topic);
      const gone = thread.filter((each) => each === comment || each.parent === comment);
      // Stores a new list instead of changing the old one: a thread fetched earlier still shows
      // the removed comments.
      threads.set(
        id,
        thread.filter((each) => !gone.includes(each)),
      );
      // The link and the excerpt have to be the same as in the notifications that deeds.ts builds,
      // as they describe which one to take back.
      for (const { author, content } of gone) {
        takeBack(world, { from: author, link, message: excerpt(content) });
      }
    },
  };
}

export const commentsOf = kept(createComments);
