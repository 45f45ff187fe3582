import { queryOptions } from "@tanstack/react-query";
import { instagramApi } from "@/api/registry";
import { recordFrom, recordsIn } from "@/lib/records";

/** The account's latest posts, Reels and Stories. */
export const instagramMediaQuery = queryOptions({
  queryKey: ["instagram", "media"],
  queryFn: async () => recordsIn(recordFrom(await instagramApi.media()).media),
});

export const fetchSavedReplies = async () =>
  recordsIn(recordFrom(await instagramApi.savedReplies()).replies);

/** The answers that the administrators share, in the service's order. */
export const savedRepliesQuery = queryOptions({
  queryKey: ["instagram", "saved-replies"],
  queryFn: fetchSavedReplies,
});
