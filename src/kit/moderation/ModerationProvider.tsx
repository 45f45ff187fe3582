/*
 * Holds the moderation state of the whole app: which content menu and which report are open, who
 * is blocked, and whether the guidelines are being asked about. Everything is offered through two
 * contexts, a full one for the sheets and screens and a narrow one for lists and their rows.
 * useHideBlocked builds on the narrow one to drop the items of hidden users.
 */
import { createContext, type ReactNode, use, useEffect, useMemo, useState } from "react";
import { watchSessions } from "@/api/session";
import type { ReportTarget } from "./reportTarget";
import { idString, type MaybeId, useBlocks } from "./useBlocks";
import { useGuidelinesGate } from "./useGuidelinesGate";

function useModerationState() {
  const [menuTarget, setMenuTarget] = useState<ReportTarget>();
  const [reportTarget, setReportTarget] = useState<ReportTarget>();
  const blocks = useBlocks();
  const gate = useGuidelinesGate();

  // State setters keep their identity, so the empty dependency list is right and these functions
  // stay the same for the provider's whole life. The narrow context relies on that for
  // openContentMenu.
  const sheets = useMemo(
    () => ({
      openContentMenu: (target: ReportTarget) => setMenuTarget(target),
      closeContentMenu: () => setMenuTarget(undefined),
      // Both changes land in one update, so the menu gives way to the report form without the two
      // being open together.
      openReport(target: ReportTarget) {
        setMenuTarget(undefined);
        setReportTarget(target);
      },
      closeReport: () => setReportTarget(undefined),
    }),
    [],
  );

  // Whoever signs in next must not find the menu or the report of the last user.
  useEffect(
    () =>
      watchSessions(() => {
        setMenuTarget(undefined);
        setReportTarget(undefined);
      }),
    [],
  );

  // The value changes whenever one of its parts does, so each user of useModeration renders again
  // when a menu opens.
  return useMemo(
    () => ({ menuTarget, reportTarget, ...sheets, ...blocks, ...gate }),
    [menuTarget, reportTarget, sheets, blocks, gate],
  );
}

type ModerationContextValue = ReturnType<typeof useModerationState>;

const ModerationContext = createContext<ModerationContextValue | null>(null);

type ContentContextValue = Pick<
  ModerationContextValue,
  "hiddenUserIds" | "blockedNames" | "openContentMenu"
>;

/** What lists and their rows need. It changes only with a block, so opening a menu re-renders none of them. */
const ContentContext = createContext<ContentContextValue | null>(null);

export function ModerationProvider({ children }: { children: ReactNode }) {
  const state = useModerationState();
  const { hiddenUserIds, blockedNames, openContentMenu } = state;
  // Picks the three values out of the state and depends on them alone; passing the state itself
  // would undo the split.
  const content = useMemo(
    () => ({ hiddenUserIds, blockedNames, openContentMenu }),
    [hiddenUserIds, blockedNames, openContentMenu],
  );
  return (
    <ModerationContext value={state}>
      <ContentContext value={content}>{children}</ContentContext>
    </ModerationContext>
  );
}

/**
 * Both contexts start as null, so a hook used outside the provider fails at once with a clear
 * message instead of on some missing property later.
 */
function provided<T>(value: T | null): T {
  if (!value) throw new Error("useModeration must be used within ModerationProvider");
  return value;
}

export const useModeration = () => provided(use(ModerationContext));
export const useContentModeration = () => provided(use(ContentContext));

/**
 * One shared empty array, so that a list still loading gets the same reference on each render.
 */
const none: never[] = [];

/** Filters out what hidden users have written. */
export function useHideBlocked<T>(
  items: readonly T[] | undefined,
  ownerOf: (item: T) => MaybeId,
): readonly T[] {
  const { hiddenUserIds } = useContentModeration();
  // ownerOf is a dependency, so callers should pass a stable function; one written inline would
  // filter again on every render.
  return useMemo(() => {
    // With nobody hidden the caller's own array comes back, not a copy, so memoised lists below
    // see no change.
    if (!Array.isArray(items) || !items.length || !hiddenUserIds.size) return items ?? none;
    return items.filter((item) => !hiddenUserIds.has(idString(ownerOf(item))));
  }, [items, ownerOf, hiddenUserIds]);
}
