import { useQueryClient } from "@tanstack/react-query";
import { changeCached } from "@/api/cache";
import { getConversationQueryKey, getMessagesInboxQueryKey } from "@/api/messageKeys";
import type { SquadMember } from "@/api/records/messages";
import { messagesApi } from "@/api/registry";
import type { Person } from "@/kit/people/userSearch";
import { createDrafts, useDraft } from "@/lib/drafts";
import { useAuth } from "@/shell/session";
import { useWrite } from "@/ui/useWrite";
import { type Squad, squadQuery } from "./queries";

// A squad's writes fail quietly: what they would have changed stays as it was.

function useSquadCache(conversationId: string) {
  const client = useQueryClient();
  const { user } = useAuth();
  const { queryKey } = squadQuery(conversationId);
  const about = [queryKey, getConversationQueryKey(conversationId)];
  const inbox = getMessagesInboxQueryKey(user?.id);
  return {
    client,
    change: (change: (squad: Squad) => Squad) => changeCached(client, { queryKey }, change),
    refresh() {
      for (const key of [...about, inbox]) void client.invalidateQueries({ queryKey: key });
    },
    /** Only marks what the viewer can't read any more, since the service would refuse it. */
    refreshAfterLeaving() {
      for (const key of about) {
        void client.invalidateQueries({ queryKey: key, refetchType: "none" });
      }
      void client.invalidateQueries({ queryKey: inbox });
    },
  };
}

export function useAddMember(conversationId: string) {
  const { change, refresh } = useSquadCache(conversationId);
  return useWrite({
    name: "add-squad-member",
    item: conversationId,
    mutationFn: ({ id }: Person) => messagesApi.addSquadMember(conversationId, String(id)),
    onSuccess(_, { id, username, avatar }) {
      const added = { user_id: String(id), role: "member", user: { username, avatar } };
      change((squad) => ({
        ...squad,
        members: [...squad.members.filter(({ user_id }) => user_id !== added.user_id), added],
      }));
      refresh();
    },
  });
}

/** Removing, leaving and new roles share one name, so that they run one at a time. */
const memberWrite = "change-squad-member";

export function useRemoveMember(conversationId: string) {
  const { change, refresh } = useSquadCache(conversationId);
  return useWrite({
    name: memberWrite,
    item: conversationId,
    mutationFn: ({ user_id }: SquadMember) =>
      messagesApi.removeSquadMember(conversationId, user_id),
    onSuccess(_, { user_id }) {
      change((squad) => ({
        ...squad,
        members: squad.members.filter((member) => member.user_id !== user_id),
      }));
      refresh();
    },
  });
}

export function useLeaveSquad(conversationId: string) {
  const { refreshAfterLeaving } = useSquadCache(conversationId);
  return useWrite({
    name: memberWrite,
    item: conversationId,
    mutationFn: (viewerId: string) => messagesApi.removeSquadMember(conversationId, viewerId),
    onSuccess: refreshAfterLeaving,
  });
}

type NewRole = { user_id: string; role: "moderator" | "member" };

export function useChangeRole(conversationId: string) {
  const { change, refresh } = useSquadCache(conversationId);
  return useWrite({
    name: memberWrite,
    item: conversationId,
    mutationFn: ({ user_id, role }: NewRole) =>
      messagesApi.setSquadMemberRole(conversationId, user_id, role),
    onSuccess(_, { user_id, role }) {
      change((squad) => ({
        ...squad,
        members: squad.members.map((member) =>
          member.user_id === user_id ? { ...member, role } : member,
        ),
      }));
      refresh();
    },
  });
}

type Switch = { name: "notifications_enabled" | "notify_mentions"; on: boolean };

export function useSwitchNotifications(conversationId: string) {
  const { client, change, refresh } = useSquadCache(conversationId);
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
      return () => show({ ...pressed, on: !pressed.on });
    },
    onSuccess() {
      // An answer that doesn't know the presses still waiting would move their switches back.
      if (client.isMutating({ mutationKey: ["squad-notifications"] }) === 1) refresh();
    },
  });
}

const names = createDrafts<string | undefined>(undefined);

/** The name being typed, and how to save it. Until somebody types, it is the squad's own. */
export function useSquadName(conversationId: string, title: string) {
  const { user } = useAuth();
  const { change, refresh } = useSquadCache(conversationId);
  const [typed = title, setTyped] = useDraft(names, user?.id, conversationId);
  const { write, isPending } = useWrite({
    name: "rename-squad",
    item: conversationId,
    mutationFn: (name: string) => messagesApi.updateSquad(conversationId, { title: name }),
    onSuccess(_, name) {
      change((squad) => ({
        ...squad,
        conversation: squad.conversation && { ...squad.conversation, title: name },
      }));
      // Somebody may have typed on.
      setTyped((now) => (now?.trim() === name ? undefined : now));
      refresh();
    },
  });
  const name = typed.trim();
  return {
    typed,
    setTyped: (text: string) => setTyped(() => text),
    canSave: name !== "" && name !== title.trim(),
    isSaving: isPending,
    save: () => write(name),
  };
}
