/*
 * Keeps track of whom the viewer has blocked and whose content is hidden, and changes it. Both
 * sets come from one cached query; the hidden ids fall back on the user's record while the query
 * has none. `block` and `unblock` go through `change`, which writes, patches the cache, copies the
 * hidden ids into the user's record and then refreshes the rest. Ids are compared as strings
 * throughout.
 */
import { useQuery, useQueryClient } from "@tanstack/react-query";
import { useCallback, useEffect, useMemo } from "react";
import type { Id } from "@/api/address";
import { changeCached, refreshAll } from "@/api/cache";
import { lookWhether } from "@/api/lostAnswers";
import type { BlocksAnswer } from "@/api/records/moderation";
import { moderationApi } from "@/api/registry";
import { recordFrom, recordsIn } from "@/lib/records";
import { useAuth } from "@/shell/session";
import { confirmAsync, notify, notifyFailure } from "@/ui/dialogs";
import { startWrite } from "@/ui/useWrite";
import { blockedUsersQuery } from "./queries";
import { accountInWords } from "./reportTarget";

export type MaybeId = Id | null | undefined;
/**
 * A missing id becomes "", which `idSet` drops, so a lookup with null or undefined finds nobody.
 */
export const idString = (id: MaybeId) => String(id ?? "");
const idSet = (ids: unknown): ReadonlySet<string> =>
  new Set(Array.isArray(ids) ? ids.map(idString).filter(Boolean) : []);

/** The cached lists after a block or unblock, in case the refetch fails. */
const withChange =
  (id: string, blocked: boolean, username: string, response: BlocksAnswer | undefined) =>
  (now: BlocksAnswer): BlocksAnswer => {
    // The account is taken out and then put in front, so blocking somebody twice doesn't list them
    // twice. A known entry is reused to keep its other fields.
    const others = (now.blocked ?? []).filter((account) => idString(account.id) !== id);
    const known = now.blocked?.find((account) => idString(account.id) === id);
    const hidden = now.hidden_user_ids ?? [];
    // A hidden list in the answer wins. Without one, a block moves or adds the id to the end, so
    // [3, 5] with "3" becomes [5, "3"], and an unblock leaves the hidden ids as they are.
    return {
      hidden_user_ids: Array.isArray(response?.hidden_user_ids)
        ? response.hidden_user_ids
        : blocked
          ? [...hidden.filter((each) => idString(each) !== id), id]
          : hidden,
      blocked: blocked ? [known ?? { id, username }, ...others] : others,
    };
  };

export function useBlocks() {
  const client = useQueryClient();
  const { user, changeUser } = useAuth();
  const userId = idString(user?.id);
  const listed = user?.blocked_user_ids;
  const { data, refetch } = useQuery({ ...blockedUsersQuery(), enabled: !!userId });
  // An empty list from the query still beats the user's record, as `??` passes over null and
  // undefined only.
  const hiddenUserIds = useMemo(
    () => idSet(userId ? (data?.hidden_user_ids ?? listed) : []),
    [userId, data, listed],
  );
  const blockedByMe = useMemo(
    () => idSet(userId ? data?.blocked?.map(({ id }) => id) : []),
    [userId, data],
  );
  /** For records that tell no more than a name. */
  const blockedNames: ReadonlySet<unknown> = useMemo(
    () => new Set(userId ? data?.blocked?.map(({ username }) => username).filter(Boolean) : []),
    [userId, data],
  );
  // A new list in the user's record means that another phone has changed something.
  useEffect(() => {
    // `cancelRefetch: false` lets a fetch that is already running finish instead of starting it
    // again.
    if (listed) void client.invalidateQueries(blockedUsersQuery(), { cancelRefetch: false });
  }, [client, listed]);

  const change = useCallback(
    (id: string, blocked: boolean, username = "") =>
      startWrite(
        client,
        {
          name: "block",
          item: id,
          // Whoever thinks that somebody is blocked must be able to rely on it.
          nowOrNever: true,
          // If the answer is lost, `recover` reads the blocks again and compares the id's presence
          // with what was wanted: there after a block, gone after an unblock.
          mutationFn: () => (blocked ? moderationApi.block(id) : moderationApi.unblock(id)),
          recover: () =>
            lookWhether(
              async () => recordFrom(await moderationApi.blocks()),
              (now) =>
                recordsIn(now.blocked).some((account) => idString(account.id) === id) === blocked,
            ),
          onSuccess(response) {
            const { queryKey } = blockedUsersQuery();
            // `withChange` works on an existing answer, so an empty one is laid down if the blocks
            // were never loaded.
            client.setQueryData(
              queryKey,
              (now) => now ?? { hidden_user_ids: listed ?? [], blocked: [] },
            );
            changeCached(client, { queryKey }, withChange(id, blocked, username, response));
            // Has to follow the cache change, since the hidden ids are read back from there.
            changeUser({ blocked_user_ids: client.getQueryData(queryKey)?.hidden_user_ids });
            // Anything on screen may contain something by that user, also what else changes only with scores.
            refreshAll(client, { scores: true });
          },
        },
        undefined,
      ),
    [client, changeUser, listed],
  );

  /** Asks first, and reports the outcome. */
  const block = useCallback(
    async (who: MaybeId, username?: string | null) => {
      const id = idString(who);
      if (!id || id === userId) return false;
      const label = accountInWords(username);
      const agreed = await confirmAsync(
        `Block ${label}?`,
        "You won't see their posts, comments or messages, and they won't see yours. Neither of you will be able to follow or message the other. They won't be told. You can unblock them any time from My Account → Blocked users.",
        { confirmLabel: "Block", destructive: true },
      );
      if (!agreed) return false;
      const running = change(id, true, username ?? undefined);
      // `change` may start no write at all; then nothing is announced.
      if (!running) return false;
      try {
        await running;
      } catch (error) {
        notifyFailure("Could not block", error);
        return false;
      }
      notify("Blocked", `${label} is now blocked.`);
      return true;
    },
    [userId, change],
  );

  /** Doesn't ask, and reports only a failure. */
  const unblock = useCallback(
    async (who: MaybeId) => {
      const id = idString(who);
      if (!id) return;
      // The failure is caught here, so a failed write doesn't reject the caller's promise.
      await change(id, false)?.catch((error) => notifyFailure("Could not unblock", error));
    },
    [change],
  );

  const refreshBlocks = useCallback(async () => {
    // `refetch` runs even while the query is disabled, hence the check for a user. `throwOnError`
    // passes a failure on to the caller.
    if (userId) await refetch({ throwOnError: true });
  }, [userId, refetch]);

  return useMemo(
    () => ({
      hiddenUserIds,
      blockedByMe,
      blockedNames,
      isHidden: (id: MaybeId) => hiddenUserIds.has(idString(id)),
      hasBlocked: (id: MaybeId) => blockedByMe.has(idString(id)),
      block,
      unblock,
      refreshBlocks,
    }),
    [hiddenUserIds, blockedByMe, blockedNames, block, unblock, refreshBlocks],
  );
}
