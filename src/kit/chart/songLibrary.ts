import { queryOptions } from "@tanstack/react-query";
import { songsApi } from "@/api/registry";

/** The whole catalogue with the viewer's best on every chart. */
export const songLibraryQuery = (viewer: string | undefined) =>
  queryOptions({
    queryKey: ["songs-library", viewer ?? null],
    queryFn: () => songsApi.library(viewer ? { user_id: viewer } : undefined),
  });
