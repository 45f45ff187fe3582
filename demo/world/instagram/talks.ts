/*
 * Holds the words of the conversations, as lines from which messages are made. A plain string is
 * enough for a text, an object is for whatever needs more, and factsOf brings both into one shape.
 * Customers pick from talks by place, some by a fixed position, so a talk inserted in the middle
 * changes who says what. The long talk is put together from 8 questions, 7 answers and 5 endings
 * over 30 weeks, 90 lines in all: week 8 takes question 0, answer 1 and ending 3. As these lengths
 * share no factor, no week repeats another.
 */
import type { InstagramMessage } from "@/api/records/instagram";
import { serverTime } from "../time.ts";

/**
 * What a line may say about its message beyond the text. All of it is optional, so a referral or a
 * shared post can do without words. The time of sending and the administrator can't be given here:
 * a customer's “ago” tells when the last message was sent, and startDesks signs the venue's
 * answers later. “answers” counts upwards from the line itself, so 1 is the line directly above:
 * “Does that include shoes?” answers the message with the booking button. A line put between the
 * two would change what is being answered.
 */
type Facts = Partial<Omit<InstagramMessage, "sent_at" | "sent_by_admin">> & {
  /**
   * Left out in an object, this is undefined rather than false, so test whether it is truthy. For
   * a string, factsOf sets it to true or false.
   */
  isOurs?: boolean;
  /** How many messages further up the one stands that this answers. */
  answers?: number;
};

/** What somebody said. A text that begins with ">" is the venue's. */
export type Line = string | Facts;

/**
 * Both checks want “>” and a space at the very beginning. “> Found it.” becomes the text “Found
 * it.” with isOurs true, while “>Found it.” would stay whole and count as the customer's. Only the
 * first mark is cut, so a later “> ” remains in the text, and an empty string gives an empty text
 * from the customer. An object is handed back as it is, not as a copy: whoever changes the result
 * changes the line too, and with it each conversation that uses the same line.
 */
export const factsOf = (line: Line): Facts =>
  typeof line === "string"
    ? { text: line.replace(/^> /, ""), isOurs: line.startsWith("> ") }
    : line;

/** Short conversations, from which most customers have one. */
export const talks: Line[][] = [
  [
    "Do you do birthday parties?",
    "> We do! Up to twelve guests, two hours, cake welcome.",
    "Brilliant, I’ll ask the birthday girl 🎂",
  ],
  [
    "Hello, how much is a day pass?",
    "> 12 with your own shoes, 15 with ours.",
    "And for students?",
  ],
  [
    "Is the left cabinet fixed?",
    "> Since this morning. New panels all around.",
    "You are heroes 🙌",
  ],
  [
    "I left a black water bottle on the bench last night",
    "> Found it. It waits at the front desk.",
    "Thank you, see you tomorrow!",
  ],
  [
    "Can I book the whole room for our company?",
    "> Sure. How many of you are there?",
    "About 25, on a Thursday evening if that is possible. Some of us have never danced before, so an introduction would be lovely.",
  ],
  ["what time is the tournament on saturday", "> Check-in from noon, first match at one."],
  ["안녕하세요! 일요일에도 영업하나요?", "> 네, 정오부터 여덟 시까지요!", "감사합니다 😊"],
  ["Do I need special shoes?", "> Any flat trainers will do. Please bring clean ones.", "👍"],
  ["Is there parking nearby?", "> Behind the building, free after six."],
  [
    "My daughter is nine. Is she too young?",
    "> Not at all: beginners’ hour is Sunday at eleven.",
    "She can’t wait!",
  ],
  ["Are you hiring?", "> Not at the moment, but we keep letters for the spring."],
  ["The video from last night is amazing, may I share it?", "> Please do, and tag us!"],
];

/** Too many questions at once. */
export const impatient: Line[] = [
  "Hi! We’d like to come on Sunday",
  "> Hello! From eleven on we have beginners’ hour.",
  ..."Great|There are four of us|Two adults and two children|Seven and ten|The little one uses a wheelchair|Is the entrance level?|And the toilets?|Also she is allergic to nuts|Do you sell snacks?|Can we bring our own?|Sorry for all the questions!|Hello?".split(
    "|",
  ),
];

/** What a regular asks each week, the venue's answer, and what ends it. Any fit together. */
const weekly = [
  "Same time as always?|Is there room for me on Thursday?|Can I come straight from work again?|May I have the window cabinet this week?|Thursday at seven?|Is it all right if I bring my cousin?|Two hours this time, if you have them?|Are you keeping my place?",
  "> Of course, see you at seven.|> Yes, and the new songs are on!|> For you, always.|> Sure, but it’s league night: come at eight.|> Yes, I’ve put your name down.|> Sure. Bring a towel, the heating has opinions.|> Yes! We’d miss you otherwise.",
  "See you then!|Perfect, thank you|You’re the best 🙌|Then I’ll eat on the way|I’ll bring biscuits",
].map((texts) => texts.split("|"));

/** More than one answer of the service holds. */
export const longTalk: Line[] = Array.from({ length: 30 }, (_, week) =>
  weekly.map((texts) => texts[week % texts.length] as string),
).flat();

/** One message of each kind that Instagram hands out. */
export const everyKind = (post: { id: string; caption: string }, at: number): Line[] => [
  { metadata: { referral: { ad_title: "Open day at the dojo" } }, message_type: "referral" },
  "Hi! I saw your ad. Is the open day for beginners, too?",
  {
    isOurs: true,
    message_type: "quick_replies",
    text: "Very much so! Which day suits you?",
    metadata: {
      quick_replies: [
        { title: "Thursday", payload: "THURSDAY" },
        { title: "Saturday", payload: "SATURDAY" },
        { title: "I’m not sure yet", payload: "I_M_NOT_SURE_YET" },
      ],
    },
  },
  { metadata: { quick_reply_payload: "SATURDAY" }, message_type: "quick_reply" },
  { metadata: { postback: { title: "Book a session" } }, message_type: "postback" },
  {
    isOurs: true,
    message_type: "button",
    text: "You can book your first session here.",
    metadata: {
      buttons: [{ type: "web_url", title: "Book now", url: "https://tavoro.example/bookings" }],
    },
  },
  { answers: 1, text: "Does that include shoes?" },
  { text: "Like last time", reply_to_meta_message_id: "aWdfZAG1faXRlbTo" },
  {
    message_type: "image",
    attachments: [{ type: "image", url: "/pictures/photo/900x900/trainers.svg", title: "" }],
  },
  { text: "Would these do?", reactions: [{ sender_id: "venue", emoji: "👟", reaction: "other" }] },
  {
    isOurs: true,
    text: "They are perfect. You’ll want a second pair of socks, though: the room gets warm when all cabinets are taken.",
    reactions: [
      { sender_id: "customer", emoji: "❤️", reaction: "love" },
      { sender_id: "customer", emoji: "", reaction: "love" },
    ],
  },
  {
    message_type: "video",
    attachments: [{ type: "video", url: "/dojo/Corvane_Ep1_9x16_v3.mp4", title: "" }],
  },
  { message_type: "share", attachments: [{ type: "share", url: "", title: "" }] },
  { message_type: "unsupported", is_unsupported: true },
  {
    text: "We’ll be three, not two",
    edit_count: 2,
    edited_at: serverTime(at),
  },
  { text: "", delivery_status: "deleted", deleted_at: serverTime(at) },
  {
    isOurs: true,
    message_type: "media_share",
    text: "",
    metadata: { media_id: post.id },
    attachments: [{ type: "share", url: `/instagram-post/${post.id}`, title: post.caption }],
  },
  {
    isOurs: true,
    message_type: "image",
    text: "",
    attachments: [
      { type: "image", url: "/pictures/photo/900x900/entrance.svg", title: "The entrance" },
    ],
  },
  {
    isOurs: true,
    text: "And this is the timetable: …",
    delivery_status: "failed",
    error_message: "Instagram refused this message: it was sent too soon after the last one.",
  },
  { isOurs: true, text: "The timetable hangs at the door.", delivery_status: "failed" },
  "> Sent you a photo of it from the desk’s phone.",
  "Got it, thanks!",
  {
    text: "One more thing: my brother plays on a much higher level than the rest of us. Is there a cabinet where he can go on his own while we take the lesson? He says “anything above S20 will do”, whatever that means.",
  },
  { isOurs: true, text: "The one at the window is his.", answers: 1 },
  "Wonderful. See you on Saturday!",
];
