import { createConversations } from "./conversations.ts";
import { kept } from "./kept.ts";
import { addStartingTalks } from "./messageStart.ts";

/** All conversations. Tests make anybody write with `send`, and type or react with what `conversations.ts` has. */
export const conversationsOf = kept((world) => {
  const conversations = createConversations();
  addStartingTalks(conversations, world);
  return conversations;
});
