import { SYSTEM_USERNAME } from "@/kit/people/systemAccount";
import { hash } from "../pictures.ts";
import { createRandom } from "./random.ts";
import { day, minute } from "./time.ts";
import type { Account, World } from "./world.ts";

export type StoredComment = {
  id: number;
  /** What is commented on: "post 12", "play 7". */
  item: string;
  parentId: number | null;
  userId: string;
  content: string;
  at: number;
  pumps: Set<string>;
};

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

const longRemark =
  "I went back and forth on this chart for months, so here is what helped me: play the first minute at two thirds of the speed you think you need, breathe out on every hold, and stop looking at the life bar. The run in the middle is only hard because everybody speeds up before it starts. Let it come to you, lead with the left foot, and by the time the crossovers arrive you'll have enough left to enjoy them. It took me forty tries and one pair of shoes.";

const answers = [
  "Thank you! 😊",
  "Left foot first, then don't think.",
  "고마워요!",
  "Next week, same time?",
  "Jajaja, cuando quieras.",
  "It surprised me too.",
];

/** How many comments items have: some none, one of them a whole evening's talk. */
const sizes = [3, 0, 5, 1, 8, 2, 40, 4];

type NewComment = Pick<StoredComment, "item" | "userId" | "content"> & Partial<StoredComment>;

/** An item's talk begins when somebody first asks for it, and is always the same one. What is new has none yet. */
function createComments(accounts: readonly Account[]) {
  const threads = new Map<string, StoredComment[]>();
  const isPolite = ({ username }: Account) =>
    !["newcomer", SYSTEM_USERNAME, "grumble"].includes(username);
  const polite = accounts.filter(isPolite).map(({ id }) => id);
  const grumble = accounts.find(({ username }) => username === "grumble")?.id;
  let lastId = 0;

  const add = (comment: NewComment) => {
    const kept = { id: ++lastId, parentId: null, at: Date.now(), pumps: new Set<string>() };
    const written: StoredComment = { ...kept, ...comment };
    on(comment.item).push(written);
    return written;
  };

  function begin(item: string, itemAge: number) {
    const random = createRandom(hash(item));
    const size = itemAge < minute ? 0 : (sizes[hash(item) % sizes.length] ?? 0);
    const fresh = random.sample(remarks, remarks.length);
    const age = Math.min(random.int(1, 5) * day, itemAge);
    let opener: number | null = null;
    for (let n = 1; n <= size; n++) {
      const rude = n === 3 && grumble;
      const answer: boolean = !item.startsWith("play ") && !rude && n > 1 && random.chance(0.35);
      const content = answer ? random.pick(answers) : n === 4 ? longRemark : fresh.pop();
      const { id } = add({
        item,
        userId: rude || random.pick(polite),
        content: rude ? "Overrated. Anybody could do that." : (content ?? random.pick(remarks)),
        parentId: answer ? opener : null,
        at: Date.now() - (age * (size + 1 - n)) / (size + 1),
        pumps: new Set(random.sample(polite, random.int(-3, 6))),
      });
      if (!answer) opener = id;
    }
  }

  /** All comments on an item, oldest first; `since` is when the item came, if that matters. */
  function on(item: string, since = 0) {
    const thread = threads.get(item) ?? [];
    if (!threads.has(item)) {
      threads.set(item, thread);
      begin(item, Date.now() - since);
    }
    return thread;
  }

  const all = () => [...threads.values()].flat();
  return {
    on,
    add,
    find: (id: string) => all().find((comment) => String(comment.id) === id),
    /** The answers to a comment go with it. */
    remove({ id, item }: StoredComment) {
      threads.set(
        item,
        on(item).filter((comment) => comment.id !== id && comment.parentId !== id),
      );
    },
  };
}

const made = new WeakMap<World, ReturnType<typeof createComments>>();

/** The comments of a world; a reset forgets them with it. */
export function commentsOf(world: World) {
  const comments = made.get(world) ?? createComments(world.accounts);
  made.set(world, comments);
  return comments;
}
