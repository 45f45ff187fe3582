import { useQueryClient } from "@tanstack/react-query";
import { useCallback, useEffect, useMemo, useRef, useState } from "react";
import type { Id } from "@/api/address";
import type { User } from "@/api/records/account";
import type { BlocksAnswer } from "@/api/records/moderation";
import { moderationApi } from "@/api/registry";
import { errorText } from "@/lib/errors";
import { confirmAsync, notify } from "@/ui/dialogs";
import { accountLabel } from "./reportTarget";

export type MaybeId = Id | null | undefined;

export const idString = (id: MaybeId) => String(id ?? "");

const idSet = (ids: unknown): ReadonlySet<string> =>
  new Set(Array.isArray(ids) ? ids.map(idString).filter(Boolean) : []);

/** Whom the user has blocked, and whose content is hidden from them. */
export function useBlocks(user: User | null) {
  const queryClient = useQueryClient();
  const userId = idString(user?.id);
  const listed = user?.blocked_user_ids;
  const [hiddenUserIds, setHidden] = useState(() => idSet(listed));
  const [blockedByMe, setBlocked] = useState(() => idSet([]));

  /** An answer to somebody who has signed out meanwhile says nothing about the present user. */
  const viewer = useRef(userId);
  useEffect(() => {
    viewer.current = userId;
    setBlocked(idSet([]));
  }, [userId]);

  /** Blocks and unblocks so far. An answer that one of them has overtaken would bring back whom it hid. */
  const changes = useRef(0);
  const readBlocks = useCallback(async function read(): Promise<BlocksAnswer> {
    const before = changes.current;
    const answer = await moderationApi.blocks();
    return before === changes.current ? answer : read();
  }, []);

  const applyBlocks = useCallback(
    (answer: BlocksAnswer) => {
      if (viewer.current !== userId) return;
      setHidden(idSet(answer.hidden_user_ids));
      setBlocked(idSet(answer.blocked?.map(({ id }) => id)));
    },
    [userId],
  );

  useEffect(() => {
    let live = true;
    setHidden(idSet(listed));
    if (!userId) return;
    void readBlocks()
      .then((answer) => live && applyBlocks(answer))
      .catch(() => undefined);
    return () => {
      live = false;
    };
  }, [userId, listed, readBlocks, applyBlocks]);

  const refreshBlocks = useCallback(async () => {
    if (userId) applyBlocks(await readBlocks());
  }, [userId, readBlocks, applyBlocks]);

  /** Whatever is on screen may hold something of that user, so all of it is asked for again. */
  const applyChange = useCallback(
    (answer: BlocksAnswer | undefined, id: string, blocked: boolean) => {
      if (viewer.current !== userId) return;
      changes.current += 1;
      if (Array.isArray(answer?.hidden_user_ids)) setHidden(idSet(answer.hidden_user_ids));
      setBlocked((now) => new Set(blocked ? [...now, id] : [...now].filter((each) => each !== id)));
      void queryClient.invalidateQueries();
    },
    [userId, queryClient],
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
        applyChange(await moderationApi.block(id), id, true);
      } catch (error) {
        notify("Could not block", errorText(error, "Please try again."));
        return false;
      }
      notify("Blocked", `${label} is now blocked.`);
      return true;
    },
    [userId, applyChange],
  );

  /** Neither asks nor tells. */
  const unblock = useCallback(
    async (who: MaybeId) => {
      const id = idString(who);
      if (id) applyChange(await moderationApi.unblock(id), id, false);
    },
    [applyChange],
  );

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
