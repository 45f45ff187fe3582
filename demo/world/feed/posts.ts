/*
 * Writes the contents of posts: plain ones with text, photos or videos, and ones with cards, which
 * are records encoded into markers within the text. A writer from createPostWriter goes through
 * lists of post kinds and keeps count of the texts and kinds that it has used. Its results
 * therefore depend on the order of its calls. The posts at the end of a week don't use a writer,
 * but take their summary directly.
 */
import type {
  FeedItem,
  LiveSessionSummary,
  SessionPlanPayload,
  SessionShareEmbed,
  WcPersonalPayload,
  WcSummaryPayload,
} from "@/api/records/social";
import { hash, type Random } from "../random.ts";
import { createVideoId } from "../songs/songs.ts";

/**
 * Taken from FeedItem, so that a post's fields can be stored in the feed unchanged.
 */
export type PostFields = Pick<
  FeedItem,
  "content" | "images" | "youtube_url" | "wc_summary_payload" | "wc_personal_payload" | "post_kind"
>;

/** The cards a player's posts can contain. */
export type PostCards = {
  /**
   * The keys of this type are also the kinds in the markers: the post that contains all cards
   * writes each entry under its key. A renamed key changes that post's text.
   */
  LIVE: LiveSessionSummary;
  WC_SUMMARY: WcSummaryPayload;
  /**
   * Also travels outside the text: one kind of post has an empty card and puts this record into
   * `wc_personal_payload`.
   */
  WC_PERSONAL: WcPersonalPayload;
  SHARE: SessionShareEmbed;
  /**
   * Has the same form as LIVE, but can be about another evening. Without a second evening before
   * the post, cardsAt uses the session of LIVE for both.
   */
  SUMMARY: LiveSessionSummary;
  SESSION_PLAN: SessionPlanPayload;
};

/**
 * Used in this order from a writer's first text on, then from the top again. Moving a line changes
 * the words of the posts, and with them the addresses of photos that are derived from the words.
 */
const remarks = [
  "Legs: gone. Smile: still there.",
  "드디어 종이 등불 S18 클리어했어요! 석 달 걸렸네요 😭",
  "Who else practises the slow part of Moonlit Stairway at half speed? It works, I promise.",
  "¿Alguien para dobles el jueves? Llevo agua para todos.",
  "New personal best before my first coffee. I should get up early more often.",
  "Hari ini belajar satu hal: jangan lihat kaki sendiri 😂",
  "Cabinet 2 feels brand new since the pads were cleaned. Thank you, whoever it was!",
  "Three of us, one cabinet, zero talking for two hours. Best evening of the month.",
  "왼쪽 발판이 살짝 뻑뻑해요. 오늘 오시는 분들 참고하세요!",
  "If you see somebody lying on the floor next to the fridge: that's me, and I'm fine.",
  "J'ai enfin compris les croisés. Il suffisait de respirer.",
  "Reminder to stretch. Signed, my calves.",
  "Taught my sister her first chart today. She asked for “a hard one” right after. Uh-oh.",
  "오늘의 목표: 미스 한 자릿수. 오늘의 결과: 비밀입니다.",
  "Neon Tide D18 is a love letter to people with long legs.",
  "Primera vez que llego al final de Thunder Drumline sin agarrar la barra. ¡Sin barra!",
  "Does anybody have a spare pair of socks at the venue? Asking for my left foot.",
  "Small win: I read the gimmick at the end and didn't panic.",
  "Latihan sore bareng teman-teman baru. Terima kasih sudah sabar ngajarin!",
  "Rest day. I watched replays for an hour instead. Is that rest?",
  "The run after the break finally clicked. Left foot first, all along.",
  "비 오는 날엔 역시 실내 운동이죠 ☔️",
  "Found my old score sheet from two years ago. I was so proud of that A.",
  "Hot take: the warm-up is the best part.",
  "Heute zum ersten Mal ein Doppel geschafft. Morgen Muskelkater.",
  "Can we talk about how nice everybody was to the beginners tonight?",
  "初めて20をクリアしました！応援ありがとうございました。",
  "I came for one song. That was four hours ago.",
  "Hay días en que todo sale. Hoy fue martes.",
  "My watch asked whether I needed help. No, watch, this is the fun part.",
  "다음 주 토요일에 초보자 모임 있어요. 누구나 환영합니다!",
  "Two greats. TWO. I'm going home before I say something to the cabinet.",
  "Switched to thinner soles and suddenly the brackets are just there.",
  "Gracias a quien me prestó la toalla. Te debo un refresco.",
  "Slept eight hours and gained a whole grade. Suspicious.",
  "Practising staircases on actual staircases. The neighbours have questions.",
  "친구가 찍어 준 영상 보니까 팔을 너무 휘두르네요 ㅋㅋㅋ",
  "There is a chart for every mood, and today's mood was holds.",
  "Kaki kanan: semangat. Kaki kiri: izin pulang duluan.",
  "Somebody cheered for a stranger's first clear today. I love this place.",
  "Winter Arcade S17: I lost, I laughed, I queued again.",
  "Petit rappel : boire de l'eau, même quand on gagne.",
  "Played with my eyes on the top third of the screen. Game changer.",
  "오랜만에 왔는데 다들 기억해 주셔서 감동이었어요.",
  "Looking for a co-op partner who forgives easily.",
  "Hoy toca técnica: despacio, limpio y sin saltos de más.",
  "The machine said “good”, and I took it personally.",
  "One more, I said. One more, they said. It is now tomorrow.",
  "Proud of everybody who came on their own for the first time this week.",
  "운동화 추천 부탁드려요. 바닥이 벌써 다 닳았어요.",
  "First evening back after my ankle. Only singles, only smiles.",
  "Oggi ho ballato peggio del solito e mi sono divertito il doppio.",
  "Friendly duel turned into a friendly best of nine.",
  "I drew the hard part on paper, and now my notebook looks like a treasure map.",
  "Besok libur, jadi malam ini tidak ada alasan untuk berhenti.",
  "If you wait in line, say hello! We don't bite, we only stomp.",
  "Counted my steps: eleven thousand, and that was before dinner.",
  "오늘 처음으로 공동 플레이 해 봤는데 너무 재밌네요. 같이 해 주셔서 감사해요!",
  "Nobody warned me that the quiet songs are the hard ones.",
  "Mi abuela vino a verme jugar. Dice que me falta ritmo. Tiene razón.",
  "I beat my own score from last winter. Last winter's me would be furious.",
  "Sudah setahun main di sini, dan tetap deg-degan di lagu pertama.",
  "Left the venue, missed my bus, went back in. No regrets.",
  "Does the fridge still have the blue ones? This is important.",
  "On a fait la queue en chantant. Le meilleur moment de la soirée.",
  "Today I learned that you can jump with both feet and still land on three arrows.",
  "연습 끝나고 먹는 떡볶이가 최고예요.",
  "Trying every chart of one song, bottom to top. Send snacks.",
];

/**
 * Texts for special kinds of plain posts. Those kinds come after the everyday ones, so a writer
 * uses each text at most once.
 */
const ownWords = {
  links:
    "Notes from tonight's workshop: https://notes.example/crossovers-and-when-to-avoid-them?lang=en. Thanks to all who came, and to www.notes.example for the room!",
  long: "What I learned in a year of playing:\n\n1. Warm up.\n2. Sleep.\n3. Nobody looks at your score, everybody looks at your shoes.\n4. A chart that you hate today is your favourite in a month.\n5. Ask the person next to you. They know the answer, and they're happy that you asked.\n6. Write down what went well, not what went wrong.\n7. Go home while it's still fun.\n\nSee you on the pads. 💜",
  badge:
    "New badge unlocked: Night Owl\nTen songs after ten in the evening.\nSleep is for rest days.",
  title:
    "New skill title unlocked: Expert Lv.4\nThe last ten points took longer than the first thousand.",
};

/**
 * The address is made from the subject and the position: two photos of "Expert" share a hash and
 * end in `-1.svg` and `-2.svg`. A count of 0 gives an empty list.
 */
const photos = (count: number, subject: string) =>
  Array.from(
    { length: count },
    (_, index) => `/pictures/jacket/photo-${hash(subject)}-${index + 1}.svg`,
  );

/**
 * A LIVE card in version 2 begins with `[[TAVORO_LIVE_V2:`. Leaving out the version gives 1, also
 * when `card` passes on undefined. Base64 contains no square brackets, so the first `]]` is the
 * marker's end, which the feed relies on when it cuts markers out.
 */
const marker = (kind: string, payload: string, version = 1) =>
  `[[TAVORO_${kind}_V${version}:${payload}]]`;

/** A card within a post's text. */
export const card = (kind: string, record: object, version?: number) =>
  marker(kind, Buffer.from(JSON.stringify(record)).toString("base64"), version);

/** The sources of a post's text and video. */
type Source = { text: () => string; video: () => string };
/**
 * Gets functions rather than finished values, so that a post without words or video uses none up.
 */
type WritePlain = (source: Source) => PostFields;
/**
 * Gets the cards as an object whose records may be built on access. Naming just the needed ones in
 * the parameter avoids building the others.
 */
type WriteCard = (cards: PostCards, source: Source) => PostFields;

/** Posts that anybody could write, starting with ordinary ones. */
const plainPosts: WritePlain[] = [
  ({ text }) => ({ content: text() }),
  ({ text }) => {
    // Drawn once and kept, because the photos are named after it. A second call would return the
    // next remark.
    const content = text();
    return { content, images: photos(1, content) };
  },
  ({ text }) => ({ content: text(), images: "[]" }),
  ({ text, video }) => ({ content: text(), youtube_url: video() }),
  ({ text }) => {
    // As above, the text is drawn once. The nine photos go out as JSON text here, while other
    // posts have a plain array: `images` comes in both forms.
    const content = text();
    return { content, images: JSON.stringify(photos(9, content)) };
  },
  () => ({ content: ownWords.badge, images: photos(1, "Night Owl") }),
  () => ({ content: ownWords.links }),
  ({ video }) => ({ youtube_url: video(), images: photos(1, "On stage") }),
  () => ({ content: ownWords.title, images: photos(2, "Expert") }),
  () => ({ content: ownWords.long }),
];
/**
 * How many kinds, from the top of the list, are repeated after each plain kind has appeared once.
 * Rarer kinds belong below them.
 */
const everyday = 4;

/** Posts with cards. The last three have markers that this version of the app doesn't know. */
const cardPosts: WriteCard[] = [
  // Posted before the heart rate was synced: only the session itself has it.
  ({ LIVE }) => ({ content: card("LIVE", { ...LIVE, hr: undefined }) }),
  ({ SHARE }, { text }) => ({ content: `${text()}\n\n${card("SHARE", SHARE)}` }),
  ({ WC_PERSONAL }) => ({
    content: card("WC_PERSONAL", {}),
    wc_personal_payload: WC_PERSONAL,
    post_kind: "weekly_challenge_personal",
  }),
  ({ SUMMARY }) => ({ content: card("SUMMARY", SUMMARY) }),
  ({ SHARE }) => ({
    content: card("SHARE", {
      ...SHARE,
      rows: SHARE.rows?.slice(0, 5),
      shareType: "hour_of_power",
      streamUrl: "https://streams.example/corvane",
    }),
  }),
  ({ SESSION_PLAN }, { text }) => ({
    content: `${card("SESSION_PLAN", SESSION_PLAN)}\n\n${text()}`,
  }),
  ({ LIVE }, { text }) => ({ content: `${text()}\n\n${card("LIVE", LIVE)}` }),
  ({ WC_PERSONAL }) => ({ content: card("WC_PERSONAL", WC_PERSONAL) }),
  (cards, { text }) => ({
    content: [text(), ...Object.entries(cards).map(([kind, record]) => card(kind, record))].join(
      "\n\n",
    ),
  }),
  (_, { text }) => ({ content: `${text()}\n\n${marker("SHARE", "bm90LWpzb24_")}` }),
  ({ SHARE }, { text }) => ({ content: `${text()}\n\n${card("SHOE_REVIEW", SHARE)}` }),
  ({ LIVE }, { text }) => ({ content: `${text()}\n\n${card("LIVE", LIVE, 2)}` }),
];

/** The service's own posts at the end of a week. */
export const weekPosts: ((summary: WcSummaryPayload) => PostFields)[] = [
  (summary) => ({ content: card("WC_SUMMARY", summary) }),
  (summary) => ({
    content: `Another week, another podium. Well played, everybody!\n\n${card("WC_SUMMARY", {})}`,
    wc_summary_payload: summary,
  }),
];

/** Creates posts of alternating kinds. Every other one has cards if the player has any. */
export function createPostWriter(random: Random, firstText: number) {
  // The number of texts, plain posts and posts with cards so far. Only `texts` starts elsewhere,
  // so that two writers can begin with different remarks.
  let [texts, plain, shown] = [firstText, 0, 0];
  // Each call of `text` moves on by one remark and starts over after the last. Videos have no such
  // list: their ids are made from `random` when asked for.
  const source: Source = {
    text: () => remarks[texts++ % remarks.length] as string,
    video: () => `https://www.youtube.com/watch?v=${createVideoId(random)}`,
  };
  return (cards?: () => PostCards): PostFields => {
    // The first post with cards available is a card post, the next a plain one, and so on. Plain
    // posts by players without cards count too: after three plain posts and one with cards, the
    // next three that can have cards all get them.
    if (cards && shown <= plain) {
      // Kinds with cards start over after the last one, in contrast to plain posts.
      const write = cardPosts[shown++ % cardPosts.length] as WriteCard;
      // The cards are gathered only now, when a post surely needs them.
      return write(cards(), source);
    }
    // The first ten plain posts each have their own kind. The eleventh has index 10, which is past
    // the end, so 10 % 4 picks the kind at index 2.
    const write = (plainPosts[plain] ?? plainPosts[plain % everyday]) as WritePlain;
    plain++;
    return write(source);
  };
}

export type PostWriter = ReturnType<typeof createPostWriter>;
