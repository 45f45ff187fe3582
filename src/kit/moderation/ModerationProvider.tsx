import { createContext, type ReactNode, use, useMemo, useState } from "react";
import { useAuth } from "@/shell/session";
import type { ReportTarget } from "./reportTarget";
import { idString, type MaybeId, useBlocks } from "./useBlocks";
import { useGuidelinesGate } from "./useGuidelinesGate";

function useModerationState() {
  const { user } = useAuth();
  const [menuTarget, setMenuTarget] = useState<ReportTarget>();
  const [reportTarget, setReportTarget] = useState<ReportTarget>();
  const blocks = useBlocks(user);
  const gate = useGuidelinesGate(user);

  const sheets = useMemo(
    () => ({
      openContentMenu: (target: ReportTarget) => setMenuTarget(target),
      closeContentMenu: () => setMenuTarget(undefined),
      openReport(target: ReportTarget) {
        setMenuTarget(undefined);
        setReportTarget(target);
      },
      closeReport: () => setReportTarget(undefined),
    }),
    [],
  );

  return useMemo(
    () => ({ menuTarget, reportTarget, ...sheets, ...blocks, ...gate }),
    [menuTarget, reportTarget, sheets, blocks, gate],
  );
}

export type ModerationContextValue = ReturnType<typeof useModerationState>;

const ModerationContext = createContext<ModerationContextValue | null>(null);

type ContentContextValue = Pick<ModerationContextValue, "hiddenUserIds" | "openContentMenu">;

/** What lists and their rows need: it changes with a block only, so an opening menu redraws none of them. */
const ContentContext = createContext<ContentContextValue | null>(null);

/** Whom the user doesn't want to see, and the one place where content is reported, blocked or allowed to be written. */
export function ModerationProvider({ children }: { children: ReactNode }) {
  const state = useModerationState();
  const { hiddenUserIds, openContentMenu } = state;
  const content = useMemo(
    () => ({ hiddenUserIds, openContentMenu }),
    [hiddenUserIds, openContentMenu],
  );
  return (
    <ModerationContext value={state}>
      <ContentContext value={content}>{children}</ContentContext>
    </ModerationContext>
  );
}

function provided<T>(value: T | null): T {
  if (!value) throw new Error("useModeration must be used within ModerationProvider");
  return value;
}

export const useModeration = () => provided(use(ModerationContext));
export const useContentModeration = () => provided(use(ContentContext));

const none: never[] = [];

/** A list without what hidden users wrote; every list of other people's content goes through it. */
export function useHideBlocked<T>(
  items: readonly T[] | undefined,
  ownerOf: (item: T) => MaybeId,
): readonly T[] {
  const { hiddenUserIds } = useContentModeration();
  return useMemo(() => {
    if (!Array.isArray(items) || !items.length || !hiddenUserIds.size) return items ?? none;
    return items.filter((item) => !hiddenUserIds.has(idString(ownerOf(item))));
  }, [items, ownerOf, hiddenUserIds]);
}
