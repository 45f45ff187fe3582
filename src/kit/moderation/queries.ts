import { queryOptions } from "@tanstack/react-query";
import { moderationApi } from "@/api/registry";
import { recordFrom, recordsIn } from "@/lib/records";

export const blockedUsersQuery = () =>
  queryOptions({
    queryKey: ["moderation", "blocks"],
    queryFn: async () => {
      const { hidden_user_ids, blocked } = recordFrom(await moderationApi.blocks());
      return { hidden_user_ids, blocked: recordsIn(blocked) };
    },
    staleTime: 10_000,
  });
