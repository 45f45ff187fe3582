import type {
  DealtChart,
  PlayedChart,
  Tournament,
  TournamentMatchDetail,
  TournamentPhase,
  TournamentPlayer,
} from "@/api/records/tournaments";
import { parseConfig } from "@/kit/tournament/parseConfig";
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";

const stored = (value: unknown) => parseConfig(value as object | string | null);

const plain = recordReader({});
const readChart = recordReader<DealtChart>({ title: text, artist: text, mode: text });

/** These make the service's records safe to show. Fields that may come as JSON text are parsed. */
export const readTournament = recordReader<Tournament>({
  name: text,
  avatar: text,
  date: text,
  location: text,
  phase: text,
  format_summary: text,
  config: stored,
  placement_snapshots: stored,
  participant_preview: listOf(recordReader({ name: text, avatar: text })),
});

export const readPhase = recordReader<TournamentPhase>({
  format: text,
  name: text,
  status: text,
  config: stored,
  advancement: stored,
  placement_snapshots: stored,
});

export const readPlayer = recordReader<TournamentPlayer>({
  name: text,
  avatar: text,
  skill_title: text,
});

/** For the matches of a list as well as for a single one. */
export const readMatch = recordReader<TournamentMatchDetail>({
  status: text,
  bracket: text,
  played_songs: listOf(
    recordReader<PlayedChart>({ title: text, mode: text, song: recordOf(readChart) }),
  ),
  scores: recordOf(plain),
  player1: recordOf(readPlayer),
  player2: recordOf(readPlayer),
  drawn_songs: listOf(readChart),
  vetoed_songs: listOf(plain),
  match_rules: recordOf(plain),
});
