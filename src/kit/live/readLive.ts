/*
 * Builds the readers that turn live session records into typed ones: a single session with its
 * plays and chat, and an entry in a list. Small field maps and readers come first and are combined
 * into the larger ones, so the session, host and play parts are read alike in both results.
 */
import type {
  LiveChatMessage,
  LiveDirectoryEntry,
  LiveHost,
  LiveParticipant,
  LivePlay,
  LiveSession,
  LiveSessionDetail,
  LiveSongMetadata,
} from "@/api/records/live";
import { listOf, recordOf, recordReader, text, untouched } from "@/lib/recordReader";
import { readLiveSession as readSummary } from "../posts/markerRecords";
import { playFields } from "../score/readPlay";

/**
 * Spread into the host, participant and chat message readers, so a field added here is read in all
 * three.
 */
const person = { username: text, avatar: text, skill_title: text };

const host = recordOf(recordReader<LiveHost>({ ...person, nationality: text }));

export const readSession = recordReader<LiveSession>({
  title: text,
  status: text,
  host,
  participants: listOf(recordReader<LiveParticipant>(person)),
  stream_url: text,
  youtube_video_id: text,
  thumbnail_url: text,
  started_at: text,
  ended_at: text,
});

const session = recordOf(readSession);
/**
 * The summary goes through the post markers' reader, not through readSession, so its fields are
 * decided over there.
 */
const summary = recordOf(readSummary);
const readPlay = recordReader<LivePlay>({
  ...playFields,
  grade: text,
  jacket_url: text,
  background_url: text,
  participant_role: text,
});

export const readLiveDetail = recordReader<LiveSessionDetail>({
  session,
  summary,
  last_play: recordOf(readPlay),
  plays: listOf(readPlay),
  messages: listOf(
    recordReader<LiveChatMessage>({
      ...person,
      message: text,
      message_type: text,
      metadata: recordOf(recordReader<LiveSongMetadata>({})),
    }),
  ),
  hop: untouched,
});

/** A session in a list. */
export const readDirectoryEntry = recordReader<LiveDirectoryEntry>({
  session,
  host,
  last_play: recordOf(readPlay),
  request_counts: recordOf(recordReader({})),
});
