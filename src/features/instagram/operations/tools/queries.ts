import { queryOptions } from "@tanstack/react-query";
import { instagramApi } from "@/api/registry";
import { recordFrom } from "@/lib/records";
import { toolsOf } from "./rules";

export const fetchTools = async () => toolsOf(recordFrom(await instagramApi.messagingProfile()));

/** What the account offers to its customers before they write. */
export const toolsQuery = queryOptions({
  queryKey: ["instagram", "messaging-profile"],
  queryFn: fetchTools,
});
