import type { Account } from "../accounts.ts";
import { pass } from "../pace.ts";
import type { World } from "../world.ts";
import { read, type StoredConversation, startTyping } from "./conversations.ts";
import { conversationsOf } from "./messages.ts";

/** Who is always there to answer. */
const talkative = "Saffron";

const answers = [
  "Ha! Tell me more.",
  "That's exactly what I thought on the way home yesterday.",
  "네, 좋아요! 🙌",
  "Let me check with my knees first.",
  "Same time as always?",
];

/** Reads the latest message, types for a while and answers, unless something new arrives meanwhile. */
export async function answerIfThere(world: World, talk: StoredConversation, sender: Account) {
  const partner = [...talk.members.keys()].find(({ username }) => username === talkative);
  if (talk.title || !partner || partner === sender) return;
  const asked = talk.messages.length;
  await pass(2_000);
  read(talk, partner);
  startTyping(talk, partner);
  await pass(3_000);
  if (talk.messages.length !== asked) return;
  conversationsOf(world).send(talk, partner, { content: answers[asked % answers.length] });
}
