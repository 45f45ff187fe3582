/*
 * Turns conversations and people into one shape for a list of recipients. Search results, once
 * given, are the whole list; otherwise squads come first and followed players after them. Both
 * routes for people go through `fromPeople`, so the viewer is left out of either.
 */
import type { Id } from "@/api/address";
import type { Conversation } from "@/api/records/messages";
import { othersAmong } from "../people/othersAmong";
import type { Person } from "../people/userSearch";

export type Recipient = {
  kind: "squad" | "user";
  /** The id of the squad's conversation, or of the player. */
  id: Id;
  name: string;
  avatar?: string | null;
  detail: string;
};

const fromSquad = ({ id, title, avatar, member_count }: Conversation): Recipient => ({
  kind: "squad",
  id,
  name: title ?? "",
  avatar,
  detail: `${member_count ?? 1} members`,
});

const fromPeople = (people: readonly Person[], viewerId: string | undefined) =>
  othersAmong(people, [viewerId]).map(
    ({ id, username, avatar, skill_title }): Recipient => ({
      kind: "user",
      id,
      name: username || "player",
      avatar,
      detail: skill_title || "Direct message",
    }),
  );

type Sources = {
  viewerId?: string;
  /** Search results. They replace squads and followed players. */
  found?: readonly Person[];
  conversations?: readonly Conversation[] | null;
  following?: readonly Person[] | null;
};

export function recipientsFrom({ viewerId, found, conversations, following }: Sources) {
  // An empty result is still a result: `[]` is truthy, so a search without hits lists nobody
  // rather than falling back to squads.
  if (found) return fromPeople(found, viewerId);
  const squads = (conversations ?? []).filter(({ kind }) => kind === "squad");
  return [...squads.map(fromSquad), ...fromPeople(following ?? [], viewerId)];
}
