import { useQuery, useQueryClient } from "@tanstack/react-query";
import { useCallback, useEffect, useMemo } from "react";
import type { Id } from "@/api/address";
import { changeCached } from "@/api/cache";
import type { User } from "@/api/records/account";
import type { BlocksAnswer } from "@/api/records/moderation";
import { moderationApi } from "@/api/registry";
import { confirmAsync, notify, notifyFailure } from "@/ui/dialogs";
import { startWrite } from "@/ui/useWrite";
import { blockedUsersQuery } from "./queries";
import { accountLabel } from "./reportTarget";

export type MaybeId = Id | null | undefined;
export const idString = (id: MaybeId) => String(id ?? "");
const idSet = (ids: unknown): ReadonlySet<string> =>
  new Set(Array.isArray(ids) ? ids.map(idString).filter(Boolean) : []);

/** The cached lists after a block or its end. The service need not send them again. */
const withChange =
  (id: string, blocked: boolean, answer: BlocksAnswer | undefined) =>
  (now: BlocksAnswer): BlocksAnswer => {
    const others = (now.blocked ?? []).filter((account) => idString(account.id) !== id);
    const known = now.blocked?.find((account) => idString(account.id) === id);
    return {
      hidden_user_ids: Array.isArray(answer?.hidden_user_ids)
        ? answer.hidden_user_ids
        : now.hidden_user_ids,
      blocked: blocked ? [known ?? { id, username: "" }, ...others] : others,
    };
  };

/** Whom the user has blocked, and whose content is hidden from them. */
export function useBlocks(user: User | null) {
  const client = useQueryClient();
  const userId = idString(user?.id);
  const listed = user?.blocked_user_ids;
  const { data, refetch } = useQuery({ ...blockedUsersQuery(), enabled: !!userId });
  const hiddenUserIds = useMemo(
    () => idSet(userId ? (data?.hidden_user_ids ?? listed) : []),
    [userId, data, listed],
  );
  const blockedByMe = useMemo(
    () => idSet(userId ? data?.blocked?.map(({ id }) => id) : []),
    [userId, data],
  );
  // A new list in the user's record says that another phone has changed something.
  useEffect(() => {
    if (listed) void client.invalidateQueries(blockedUsersQuery(), { cancelRefetch: false });
  }, [client, listed]);

  const change = useCallback(
    (id: string, blocked: boolean) =>
      startWrite(
        client,
        {
          name: "block",
          item: id,
          mutationFn: () => (blocked ? moderationApi.block(id) : moderationApi.unblock(id)),
          onSuccess(answer) {
            const { queryKey } = blockedUsersQuery();
            client.setQueryData(queryKey, (now) => now ?? { hidden_user_ids: [], blocked: [] });
            changeCached(client, { queryKey }, withChange(id, blocked, answer));
            // Whatever is on screen may hold something of that user.
            void client.invalidateQueries();
          },
        },
        undefined,
      ),
    [client],
  );

  /** Asks first, and tells how it went. */
  const block = useCallback(
    async (who: MaybeId, username?: string | null) => {
      const id = idString(who);
      if (!id || id === userId) return false;
      const label = accountLabel(username);
      const agreed = await confirmAsync(
        `Block ${label}?`,
        "You won't see their posts, comments or messages, and they won't see yours. Neither of you will be able to follow or message the other. They won't be told. You can unblock them any time from My Account → Blocked users.",
        { confirmLabel: "Block", destructive: true },
      );
      if (!agreed) return false;
      try {
        await change(id, true);
      } catch (error) {
        notifyFailure("Could not block", error);
        return false;
      }
      notify("Blocked", `${label} is now blocked.`);
      return true;
    },
    [userId, change],
  );

  /** Neither asks nor tells. */
  const unblock = useCallback(
    async (who: MaybeId) => {
      const id = idString(who);
      if (id) await change(id, false);
    },
    [change],
  );

  const refreshBlocks = useCallback(async () => {
    if (userId) await refetch({ throwOnError: true });
  }, [userId, refetch]);

  return useMemo(
    () => ({
      hiddenUserIds,
      blockedByMe,
      isHidden: (id: MaybeId) => hiddenUserIds.has(idString(id)),
      hasBlocked: (id: MaybeId) => blockedByMe.has(idString(id)),
      block,
      unblock,
      refreshBlocks,
    }),
    [hiddenUserIds, blockedByMe, block, unblock, refreshBlocks],
  );
}
