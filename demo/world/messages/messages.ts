import { kept } from "../kept.ts";
import { createConversations } from "./conversations.ts";
import { addStartingTalks } from "./start.ts";

/** All conversations. Tests make anybody write with `send`, and type or react with what `conversations.ts` has. */
export const conversationsOf = kept((world) => {
  const conversations = createConversations();
  addStartingTalks(conversations, world);
  return conversations;
});
