import { queryOptions } from "@tanstack/react-query";
import { liveApi } from "@/api/registry";
import { recordFrom } from "@/lib/records";
import { readLiveDetail } from "./readLive";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    /** The directory, or the strip of the home page. */
    "live-sessions": [view?: "strip"];
    "live-session": [id: string];
  }
}

/** Reads a session past the cache, to see whether a write has taken effect. */
export const fetchLiveSession = async (id: string) =>
  readLiveDetail(recordFrom(await liveApi.session(id)));

export const liveSessionQuery = (id: string) =>
  queryOptions({ queryKey: ["live-session", id], queryFn: () => fetchLiveSession(id) });
