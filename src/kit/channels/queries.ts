import { type QueryClient, queryOptions } from "@tanstack/react-query";
import type { InstagramStatus } from "@/api/records/instagram";
import { instagramApi } from "@/api/registry";
import { plainRecord, recordOf, recordReader, texts, untouched } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    instagram:
      | [part: "status" | "threads" | "operators" | "saved-replies" | "messaging-profile" | "media"]
      | [part: "thread", threadId: string]
      | [part: "media", mediaId: string, about: "comments"]
      | [part: "insights", of: "overview", days: string]
      | [part: "insights", of: "media"]
      | [part: "insights", of: "media", about: "detail", mediaId: string];
  }
}

/** Forgets all that is known of an account, and reads again what is on screen. Typed texts stay. */
export const forgetInstagram = (client: QueryClient) =>
  client.resetQueries({
    predicate: ({ queryKey: [root, part] }) => root === "instagram" && part !== "status",
  });

/** The connected account's name. Nothing without one. */
export const accountIn = ({ connected, account }: InstagramStatus) =>
  connected ? account?.username || account?.display_name || "" : undefined;

const readStatus = recordReader<InstagramStatus>({
  account: recordOf(plainRecord),
  capabilities: untouched,
  missing_configuration: texts,
  granted_scopes: texts,
  requested_scopes: texts,
});

/** Whether an account is connected, and how it is. All administrators share it, so another one may change it. */
export const instagramStatusQuery = queryOptions({
  queryKey: ["instagram", "status"],
  queryFn: async ({ client }) => {
    const status = readStatus(recordFrom(await instagramApi.status()));
    const before = client.getQueryData<InstagramStatus>(["instagram", "status"]);
    // Customers of the former account, and its figures, are nobody's business any more.
    if (before && accountIn(before) !== accountIn(status)) void forgetInstagram(client);
    return status;
  },
  staleTime: 15_000,
  refetchInterval: 30_000,
});

/** The conversations with customers, which all administrators share. */
export const instagramThreadsQuery = queryOptions({
  queryKey: ["instagram", "threads"],
  queryFn: async () => {
    const list = recordFrom(await instagramApi.threads());
    return { ...list, threads: recordsIn(list.threads) };
  },
  staleTime: 30_000,
  refetchInterval: 30_000,
});
