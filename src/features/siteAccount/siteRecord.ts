import { queryOptions, useQueryClient } from "@tanstack/react-query";
import { useCallback, useEffect, useState } from "react";
import type { Id } from "@/api/address";
import { setCached } from "@/api/cache";
import { isAnswerLost } from "@/api/lostAnswers";
import { errorText } from "@/lib/errors";
import { recordFrom } from "@/lib/records";
import { usePageQuery } from "@/ui/usePageQuery";
import { useWrite } from "@/ui/useWrite";

type RecordName = "titles" | "avatars" | "rival";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "piugame-account": [record: RecordName];
  }
}

/** What one tab shows. The service responds to every read and every change with the whole record. */
export type SiteRecord<T extends object> = {
  name: RecordName;
  staleTime: number;
  read: (options?: { refresh?: boolean }) => Promise<T>;
  clean: (record: T) => T;
};

type Change<T> = {
  /** The id of what was pressed. */
  subject?: Id | null;
  send: () => Promise<T>;
  /** Tells by the record after a lost answer, which is likely: the service asks the score site first. */
  isDone: (record: T) => boolean;
  /** What has been done, in a sentence. */
  outcome: (record: T) => string;
  /** For errors without a message of their own. */
  errorText: string;
  onSuccess?: () => void;
};

export type TabNotice = {
  text: string;
  isError?: boolean;
  /** When it arrived. The same words again are another result. */
  at?: number;
};

/** How each record's open tab shows a notice. A change may outlive the tab that began it. */
const openTabs = new Map<RecordName, (notice: TabNotice) => void>();

/** How many changes have been made to each record. A refresh that began before one of them is outdated. */
const changes: Record<RecordName, number> = { titles: 0, avatars: 0, rival: 0 };

/** A tab's record with everything that replaces it, and the notice that tells the result. */
export function useSiteRecord<T extends object>({ name, staleTime, read, clean }: SiteRecord<T>) {
  const client = useQueryClient();
  const [notice, show] = useState<TabNotice>();
  const tell = useCallback((news: TabNotice) => show({ ...news, at: Date.now() }), []);
  useEffect(() => {
    openTabs.set(name, tell);
    return () => void openTabs.delete(name);
  }, [name, tell]);
  const queryKey = ["piugame-account", name] as const;
  const load = async (options?: { refresh: boolean }) => clean(recordFrom(await read(options)));
  const query = usePageQuery(
    queryOptions({ queryKey, queryFn: () => load(), staleTime, meta: { follows: "nothing" } }),
  );

  const replace = (record: T) => setCached(client, queryKey, record);

  const refresh = useWrite({
    name: "refresh-site-account",
    item: name,
    async mutationFn() {
      const before = changes[name];
      const record = await load({ refresh: true });
      return before === changes[name] ? record : undefined;
    },
    onSuccess: (record) => record && replace(record),
  });

  const change = useWrite({
    name: "change-site-account",
    item: name,
    nowOrNever: true,
    failureTitle: "Could not change your PIUGAME account",
    mutationFn: async ({ send }: Change<T>) => clean(recordFrom(await send())),
    recover:
      ({ isDone }) =>
      async () => {
        const record = await load({ refresh: true });
        return isDone(record) ? record : undefined;
      },
    onSuccess(record, { onSuccess }) {
      changes[name] += 1;
      replace(record);
      onSuccess?.();
    },
    onError(error, { errorText: fallback }) {
      openTabs.get(name)?.({ text: errorText(error, fallback), isError: true });
      // The site may have changed all the same.
      if (isAnswerLost(error)) void client.invalidateQueries({ queryKey });
    },
  });

  return {
    query,
    refresh: () => refresh.write(),
    refreshing: refresh.isPending,
    /** Changes run one at a time. */
    change: (wanted: Change<T>) =>
      change.write(wanted, (record) => tell({ text: wanted.outcome(record) })),
    changing: change.isPending,
    /** What the running change is about. */
    subject: change.isPending ? change.input?.subject : undefined,
    notice,
    tell,
    dismiss: () => show(undefined),
  };
}
