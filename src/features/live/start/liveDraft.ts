import type { NewLiveSession } from "@/api/groups/live";
import type { YoutubeBroadcast } from "@/api/records/youtube";
import { createDrafts } from "@/lib/drafts";
import { readWebAddress } from "@/lib/webAddress";

export type LiveDraft = {
  title: string;
  /** Typed, or that of the chosen broadcast. */
  streamUrl: string;
  broadcastId: string;
  isUnlisted: boolean;
};

export const emptyDraft: LiveDraft = {
  title: "",
  streamUrl: "",
  broadcastId: "",
  isUnlisted: false,
};

export const liveDrafts = createDrafts("live-session", emptyDraft);

/** Chooses the broadcast, or none if it was the chosen one. */
export const withBroadcast = (draft: LiveDraft, { id, stream_url }: YoutubeBroadcast): LiveDraft =>
  draft.broadcastId === id
    ? { ...draft, broadcastId: "", streamUrl: "" }
    : { ...draft, broadcastId: id, streamUrl: stream_url ?? "" };

/** What is sent. A broadcast brings its own address. */
export const sessionOf = ({ title, streamUrl, broadcastId, isUnlisted }: LiveDraft) =>
  ({
    title: title.trim() || undefined,
    youtube_broadcast_id: broadcastId || undefined,
    stream_url: (!broadcastId && (readWebAddress(streamUrl) || streamUrl.trim())) || undefined,
    is_unlisted: isUnlisted,
    session_type: "live",
  }) satisfies NewLiveSession;
