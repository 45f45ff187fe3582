/*
 * Writes the lines of a live chat without ids or times, which the caller adds. A line's kind
 * follows from its place in a fixed rotation, while the writer, the remark and the requested song
 * come from the random generator passed in. Lines about songs carry the chart's facts as metadata.
 * They draw on the plays given, so a caller that hands over only the plays up to a moment gets a
 * chat that knows of nothing later.
 */
import type { LiveChatMessage } from "@/api/records/live";
import type { Account } from "../accounts.ts";
import type { WorldPlay } from "../plays.ts";
import type { Random } from "../random.ts";
import { chartFacts } from "../songs/songs.ts";

export type ChatLine = {
  id: number;
  at: number;
  /** Missing for lines of the service. */
  author?: Account;
  /** Whether the author played in the session at that time. */
  isHost: boolean;
  text: string;
  type?: string;
  /** The chart of a line about a song. */
  song?: LiveChatMessage["metadata"];
};

const remarks = [
  "Hello from the bus 👋",
  "이 곡 너무 좋아요!",
  "How are your knees still working?",
  "That run at the end!!",
  "¡Vamos! 💜",
  "Left foot first, trust me.",
  "첫 방송 축하해요",
  "Is the second cabinet free tonight?",
  "Somebody bring this player some water.",
  "I blinked and missed the whole second half. Can you do it again, slower, with commentary, and perhaps with subtitles for those of us who only joined last week?",
  "sampai jumpa besok!",
  "GG",
  "What shoes are those?",
  "So close to the S…",
  "👏👏👏",
  "One more!",
  "Who picked this song? Respect.",
  "다음 곡 뭐예요?",
  "My cat is watching, too.",
  "The hands on the hips afterwards 😂",
  "I’d have been out after the first verse.",
  "Breathe!",
  "Otra, otra, otra",
  "That was clean.",
  "Is that the new sensor? It looks so quick.",
  "Greetings from the kitchen 🍜",
];

type Written = Pick<ChatLine, "author" | "text" | "type" | "song">;
type Audience = { random: Random; fans: readonly Account[] };
type Situation = Audience & {
  /** The latest play and one from before. */
  last: WorldPlay;
  /**
   * Picked from all plays so far, so it can be the same play as last.
   */
  earlier: WorldPlay;
};

const remark = ({ random, fans }: Audience): Written => ({
  author: random.pick(fans),
  text: random.pick(remarks),
});

function play({ last }: Situation): Written {
  const { player, result, chart } = last;
  const { score, grade } = result;
  const song = { ...chartFacts(last.chart), score, grade, performed_by_username: player.username };
  return { type: "play", text: `${player.username} played ${chart.song.title}`, song };
}

const request = ({ random, fans, earlier }: Situation): Written => ({
  type: "request",
  author: random.pick(fans),
  text: `Please play ${earlier.chart.song.title}!`,
  song: chartFacts(earlier.chart),
});

/** A wish for a song, whatever its level. */
function vagueRequest(situation: Situation): Written {
  // Only the level is blanked. The text stays that of an ordinary request, and so does the type,
  // by which requests are counted.
  const { song, ...written } = request(situation);
  return { ...written, song: { ...song, level: null } };
}

/**
 * Returns a writer with type and text fixed, which takes only the song and its performer from the
 * situation. It names no author, so the line belongs to the service and doesn't count as a written
 * message.
 */
const tell =
  (type: string, text: string) =>
  ({ earlier }: Situation): Written => ({
    type,
    text,
    song: { ...chartFacts(earlier.chart), performer_username: earlier.player.username },
  });

const queued = tell("request_queue", "A request is next in line");
const fulfilled = tell("request_fulfilled", "A request was played");
const vote = tell("vote_result", "The vote is over");

const notice = ({ random, fans }: Situation): Written => ({
  text: `${random.pick(fans).username} has joined`,
});

/** What is written, in rotation. */
const kinds = [
  ...[remark, remark, play, remark, request, notice, remark, queued, remark, remark],
  ...[vote, remark, play, remark, fulfilled, remark, vagueRequest, remark],
];

/** The next line of a chat. Before the first play there are only remarks. */
export function writeLine(
  random: Random,
  fans: readonly Account[],
  plays: readonly WorldPlay[],
  place: number,
): Written {
  const last = plays.at(-1);
  // The rotation has 18 kinds, so place 20 gives the same as place 2, a line about the latest
  // play.
  const write = kinds[place % kinds.length] ?? remark;
  if (!last) return remark({ random, fans });
  // A play is drawn for each line, even for a remark that doesn't use it, so changing this shifts
  // what the same generator gives next.
  return write({ random, fans, last, earlier: random.pick(plays) });
}
