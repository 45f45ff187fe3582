/*
 * Holds the writes of a squad's options: members, roles, leaving, notifications and the name. Most
 * of them share `useSquadCache`, which changes the cached squad by hand once the service has
 * agreed, carries new facts over to the thread and the inbox, and can mark all three for a fresh
 * fetch. The notification switches differ by changing the cache at the press. Leaving goes past
 * the shared cache, as the squad can't be read afterwards.
 */
import { type Query, useQueryClient } from "@tanstack/react-query";
import { changeCached } from "@/api/cache";
import { lookWhether } from "@/api/lostAnswers";
import { getConversationQueryKey } from "@/api/messageKeys";
import type { Conversation, SquadMember } from "@/api/records/messages";
import { messagesApi } from "@/api/registry";
import { fetchInbox } from "@/kit/embeds/queries";
import type { Person } from "@/kit/people/userSearch";
import { useAuth } from "@/shell/session";
import { useForm } from "@/shell/useForm";
import { notifyUnsent } from "@/ui/dialogs";
import { useWrite } from "@/ui/useWrite";
import { changeInInbox, refreshInbox, removeFromInbox } from "../inboxCache";
import type { Thread } from "../queries";
import { fetchSquad, type Squad, squadQuery } from "./queries";

// All but a new name fail quietly: what they would have changed stays as it was. But removing and leaving don't wait for a
// connection, and say so.

function useSquadCache(conversationId: string) {
  const client = useQueryClient();
  const viewerId = useAuth().user?.id;
  const squadKey = squadQuery(conversationId).queryKey;
  const threadKey = getConversationQueryKey(conversationId);
  const change = (changed: (squad: Squad) => Squad) =>
    changeCached(client, { queryKey: squadKey }, changed);
  /** Wherever the squad is named. */
  const changeFacts = (facts: Pick<Conversation, "title" | "member_count">) => {
    // Lays the new facts over the conversation in a cached squad or thread. A holder without a
    // conversation stays that way; otherwise it would get one made of nothing but a title or a
    // count.
    const withFacts = <T extends { conversation?: Conversation | null }>(holder: T): T => ({
      ...holder,
      conversation: holder.conversation && { ...holder.conversation, ...facts },
    });
    change(withFacts);
    changeCached<Thread>(client, { queryKey: threadKey, exact: true }, withFacts);
    changeInInbox(client, viewerId, conversationId, facts);
  };
  return {
    client,
    change,
    changeFacts,
    changeMembers(changed: (members: SquadMember[]) => SquadMember[]) {
      change((squad) => ({ ...squad, members: changed(squad.members) }));
      // Read after the change, so the count is that of the new list: removing one of three gives
      // 2. If the squad isn't cached, there is nothing to count, and the thread and inbox keep
      // their number.
      const members = client.getQueryData(squadKey)?.members;
      if (members) changeFacts({ member_count: members.length });
    },
    refresh() {
      // Without `exact`, these keys also reach longer ones that begin with them. Nothing waits for
      // the fetches.
      for (const queryKey of [squadKey, threadKey]) void client.invalidateQueries({ queryKey });
      refreshInbox(client, viewerId);
    },
  };
}

export function useAddMember(conversationId: string) {
  const { changeMembers, refresh } = useSquadCache(conversationId);
  return useWrite({
    name: "add-squad-member",
    item: conversationId,
    mutationFn: ({ id }: Person) => messagesApi.addSquadMember(conversationId, String(id)),
    onSuccess(_, { id, username, avatar }) {
      const added = { user_id: String(id), role: "member", user: { username, avatar } };
      // Taking out an entry with the same id first means that a person who is already in the
      // cached list doesn't appear twice. The id is made a string above, because `user_id` is one.
      changeMembers((all) => [...all.filter(({ user_id }) => user_id !== added.user_id), added]);
      refresh();
    },
  });
}

/** Removing, leaving and new roles share one name, so that they run one at a time. */
const memberWrite = "change-squad-member";

export function useRemoveMember(conversationId: string) {
  const { changeMembers, refresh } = useSquadCache(conversationId);
  return useWrite({
    name: memberWrite,
    item: conversationId,
    nowOrNever: true,
    mutationFn: ({ user_id }: SquadMember) =>
      messagesApi.removeSquadMember(conversationId, user_id),
    onSuccess(_, removed) {
      // Compares ids rather than objects, since the list may have been fetched anew while the
      // request was running.
      changeMembers((all) => all.filter(({ user_id }) => user_id !== removed.user_id));
      refresh();
    },
    onError: (error) => notifyUnsent("Could not remove", error),
  });
}

/**
 * Leaving is the same request as removing a member, with the viewer's own id. That id is the input
 * of the write, so `onSuccess` can still tell whose inbox to change.
 */
export function useLeaveSquad(conversationId: string) {
  const client = useQueryClient();
  return useWrite({
    name: memberWrite,
    item: conversationId,
    nowOrNever: true,
    mutationFn: (viewerId: string): Promise<unknown> =>
      messagesApi.removeSquadMember(conversationId, viewerId),
    // If the answer is lost, the inbox tells the outcome: a squad that is no longer listed there
    // has been left. The squad itself can't be asked, because it refuses those who are gone.
    recover: () =>
      lookWhether(fetchInbox, ({ conversations }) =>
        conversations.every(({ id }) => id !== conversationId),
      ),
    // Nothing of the squad itself: the service refuses to tell anything about it from now on.
    onSuccess(_, viewerId) {
      removeFromInbox(client, viewerId, conversationId);
      refreshInbox(client, viewerId);
      // Its song lists are out of reach, too.
      const isOfLists = ({ queryKey: [root] }: Query) => /^shared-lists?$/.test(String(root));
      // Matches the roots `shared-list` and `shared-lists`, but not `conversation-shared-lists`,
      // as the pattern is tied to both ends.
      void client.invalidateQueries({ predicate: isOfLists });
    },
    onError: (error) => notifyUnsent("Could not leave", error),
  });
}

type NewRole = { user_id: string; role: "moderator" | "member" };

export function useChangeRole(conversationId: string) {
  const { changeMembers, refresh } = useSquadCache(conversationId);
  return useWrite({
    name: memberWrite,
    item: conversationId,
    mutationFn: ({ user_id, role }: NewRole) =>
      messagesApi.setSquadMemberRole(conversationId, user_id, role),
    onSuccess(_, { user_id, role }) {
      // Replaces the role alone and keeps the member's place in the list; `refresh` then fetches
      // what the service has stored.
      changeMembers((all) =>
        all.map((member) => (member.user_id === user_id ? { ...member, role } : member)),
      );
      refresh();
    },
  });
}

type Switch = { name: "notifications_enabled" | "notify_mentions"; on: boolean };

export function useSwitchNotifications(conversationId: string) {
  const { client, change, refresh } = useSquadCache(conversationId);
  // Sets one flag and leaves the rest of the membership alone. A squad without a membership is
  // returned as it is, since there is no switch to move.
  const show = ({ name, on }: Switch) =>
    change((squad) => {
      const { viewer_membership } = squad;
      return viewer_membership
        ? { ...squad, viewer_membership: { ...viewer_membership, [name]: on } }
        : squad;
    });
  return useWrite({
    name: "squad-notifications",
    item: conversationId,
    queued: true,
    mutationFn: ({ name, on }: Switch) =>
      messagesApi.setSquadNotifications(conversationId, { [name]: on }),
    onPress(pressed) {
      show(pressed);
      // The way back turns this one switch round instead of restoring an earlier copy of the
      // squad. If `notify_mentions` was switched off and that fails, it goes on again, and
      // whatever was done to `notifications_enabled` meanwhile stays.
      return () => show({ ...pressed, on: !pressed.on });
    },
    // This write still counts as running here, so 1 means that no other is left. With 2, the
    // refresh is left to the later one.
    onSuccess() {
      // An answer that doesn't know the presses still waiting would move their switches back.
      if (client.isMutating({ mutationKey: ["squad-notifications"] }) === 1) refresh();
    },
  });
}

/** The name being typed, and how to save it: moderators may rename a squad, too. */
export function useSquadName(conversationId: string, title: string) {
  const { changeFacts } = useSquadCache(conversationId);
  const form = useForm({
    name: "squad-name",
    item: conversationId,
    stored: { title },
    // Fetches the name afresh, so that the form compares with what the service holds now and not
    // with the cache. An empty or missing title falls back to the one passed in.
    present: async () => ({
      title: (await fetchSquad(conversationId)).conversation?.title || title,
    }),
    save: (typed) => messagesApi.updateSquad(conversationId, { title: typed.title.trim() }),
    // Trimmed just like the name that was sent, so the cache holds what the service was given.
    onSuccess: (_, { values }) => changeFacts({ title: values.title.trim() }),
  });
  // Spaces around the name don't count as a change: with `Night shift` stored, typing a space
  // after it leaves Save off. A blank name can't be saved even when `isDue` is set, but an
  // unchanged one can.
  const name = form.values.title.trim();
  return {
    ...form,
    canSave: name !== "" && (name !== title.trim() || form.isDue),
  };
}
