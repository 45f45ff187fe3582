import { queryOptions } from "@tanstack/react-query";
import { moderationApi } from "@/api/registry";

export const blockedUsersQuery = () =>
  queryOptions({
    queryKey: ["moderation", "blocks"],
    queryFn: () => moderationApi.blocks(),
    staleTime: 10_000,
  });
