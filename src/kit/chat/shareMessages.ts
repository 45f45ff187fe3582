import { replaceEqualDeep } from "@tanstack/react-query";

type Thread = { messages: readonly { id: string }[] };

/**
 * Keeps a message's object as long as it says the same, even when it has moved up because the oldest one dropped out.
 * Otherwise each new message would draw all the others anew. For a thread's `structuralSharing`.
 */
export function shareMessages(before: unknown, answer: unknown) {
  const [old, fresh] = [before as Thread | undefined, answer as Thread];
  if (!old) return fresh;
  const shared = replaceEqualDeep(old, fresh);
  if (shared.messages === old.messages) return shared;
  const known = new Map(old.messages.map((message) => [message.id, message]));
  const messages = fresh.messages.map((each) => replaceEqualDeep(known.get(each.id), each));
  return { ...shared, messages };
}
