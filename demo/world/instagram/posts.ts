/*
 * Invents what a business has published, with likes and comments, and offers the two functions
 * that give a new post or comment its id. createPosts walks back in time from the world's start
 * and takes format, caption and number of comments from a fixed list, by place. Likes and the
 * commenters' names come from a random source seeded with the business, so each business has its
 * own.
 */
import { createRandom } from "../random.ts";
import { day, hour, minute } from "../time.ts";
import type { World } from "../world.ts";
import { nextIdOf } from "./ids.ts";

export type Comment = {
  id: string;
  username?: string;
  text: string;
  at: number;
  isHidden?: boolean;
  hadPrivateReply?: boolean;
};

/**
 * A reel and a video share their media_type and differ only in media_product_type, so both fields
 * are needed to tell them apart.
 */
export const formats = {
  image: { media_type: "IMAGE", media_product_type: "FEED" },
  carousel: { media_type: "CAROUSEL_ALBUM", media_product_type: "FEED" },
  reel: { media_type: "VIDEO", media_product_type: "REELS" },
  video: { media_type: "VIDEO", media_product_type: "FEED" },
  story: { media_type: "STORY", media_product_type: "STORY" },
} as const;

export type Post = {
  id: string;
  format: keyof typeof formats;
  caption: string;
  at: number;
  likes: number;
  comments: Comment[];
  isClosed?: boolean;
  /** The picture, or the film with a still of it. */
  file: string;
  still?: string;
};

export const createComment = (world: World, facts: Omit<Comment, "id">): Comment => ({
  id: nextIdOf(world)(),
  ...facts,
});

/**
 * The facts come last, but their type leaves out id, likes and comments, so a new post begins with
 * no likes and an empty list of its own.
 */
export const createPost = (world: World, facts: Omit<Post, "id" | "likes" | "comments">): Post => ({
  id: nextIdOf(world)(),
  likes: 0,
  comments: [],
  ...facts,
});

const long =
  "We counted: 41,000 songs were danced here this year. That is a song every thirteen minutes, day and night, with 312 pairs of worn-out soles, 18 new cabinets’ worth of panels and one wedding proposal. Thank you for every single step, for the laughter between them, and for helping us carry the fridge upstairs.";

/**
 * The number says how many comments the post gets. Order matters: createPosts closes the post at
 * place 7, here the one about the clean-up.
 */
const captions: [format: Post["format"], caption: string, comments: number][] = [
  ["reel", "POV: you said “just one more song” an hour ago", 50],
  ["image", "New panels on cabinet two. Come and break them in!", 12],
  ["carousel", "Saturday’s tournament in ten pictures 🏆", 12],
  ["story", "", 0],
  ["image", "", 1],
  ["image", long, 12],
  ["video", "How a pad is built, in four minutes", 1],
  ["image", "We’re closed on Monday for the big clean-up.", 0],
  ["reel", "Beginners’ hour, week one against week six", 12],
  ["image", "일요일에 만나요! 초보자 환영 🙌", 1],
  ["reel", "When the warm-up song turns out to be the hardest one", 50],
  ["image", "New in the fridge: lemon iced tea. It won’t last.", 12],
  ["carousel", "Lost and found: one of these ten socks is yours 🧦", 12],
  ["story", "", 0],
  ["image", "", 1],
  ["image", "Forty people, two cabinets, one broken fan. Thank you for last night!", 12],
  ["video", "Three ways to hold the bar, and when to let go", 1],
  ["image", "The heating is back, and so are we.", 0],
  ["reel", "She is 71, and this was her first double", 12],
  ["image", "목요일 리그, 아직 두 자리 남았어요!", 1],
  ["reel", "Wait for the dog", 50],
  ["image", "Our front desk has a plant now. Please don’t water it with cola.", 12],
  ["carousel", "Everybody who passed their first level 20 this month", 12],
  ["story", "", 0],
  ["image", "", 1],
];

/**
 * Split at “|”, so no remark may contain one. The remark that begins with “BUY” is the one whose
 * comments are hidden.
 */
const remarks =
  "This is so me 😂|When is the next one?|Count me in!|Best evening in ages|Is this the left cabinet?|🔥🔥🔥|My knees hurt from watching|Can beginners come, too?|Who is the one in the red shirt? Asking for a friend|Finally!|We miss you all, greetings from Busan|I was there!|BUY FOLLOWERS cheap at my page|Do you ship the shirts?|Song name?";

const fans =
  "harbour.steps mina.on.pads pixel_pam odette.moves sora.k bassline_ben kai_and_dog cleo.c vera_vinyl rhythm.rosa mei.mei hank.hops";

/** What a business has published, the latest first. */
export function createPosts(world: World, business: string, count: number) {
  const random = createRandom(`posts of ${business}`);
  const texts = remarks.split("|");
  return Array.from({ length: count }, (_, place): Post => {
    // After the 25 captions the list starts over, so place 25 has the caption of place 0.
    const [format, caption, comments] = captions[place % captions.length] ?? ["image", "", 0];
    // Place 0 is five hours before the start, place 10 is 34 days and five hours before it.
    const at = world.start - 5 * hour - place * 3.4 * day;
    const picture = `/pictures/photo/${format === "story" || format === "reel" ? "900x1600" : "1080x1350"}/${business}-${place}.svg`;
    const isFilm = format === "reel" || format === "video";
    // The spread must stay first, or its zero likes and empty comments would replace the ones
    // below. It also means that a post draws its id before its comments do.
    return {
      ...createPost(world, {
        format,
        caption,
        at,
        file: isFilm ? "/dojo/Corvane_Ep1_9x16_v3.mp4" : picture,
        still: isFilm ? picture : undefined,
        isClosed: place === 7,
      }),
      likes: random.int(20, format === "reel" ? 900 : 220),
      comments: Array.from({ length: comments }, (_comment, n) => {
        // Starting at the post's place keeps neighbouring posts from opening with the same remark.
        // At place 0 the fifteen remarks come round more than three times, so comments 12, 27 and
        // 42 are hidden.
        const text = texts[(place + n) % texts.length] as string;
        // The latest comment comes first. With 50 of them it is written 200 minutes after the
        // post, which for place 0 is still 100 minutes before the start; more than 75 there would
        // reach past it.
        return createComment(world, {
          username: n === 3 ? "" : random.pick(fans.split(" ")),
          text,
          at: at + (comments - n) * 4 * minute,
          isHidden: text.startsWith("BUY"),
        });
      }),
    };
  });
}
