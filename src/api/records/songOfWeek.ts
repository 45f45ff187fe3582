import type { Id } from "../address";
import type { Figure } from "./plays";

type Text = string | null;

/** The owner's latest play on the picked chart. */
export type LinkedPlay = {
  score?: Figure;
  grade?: Text;
  plate?: Text;
  played_at_utc?: Text;
  date_played?: Text;
};

/** A player's best in the week of a challenge. */
export type ChallengeStanding = {
  rank?: number;
  user_id?: Id | null;
  username?: Text;
  avatar?: Text;
  attempts?: number;
  best_score?: Figure;
  grade?: Text;
};

/** A player's song for one week. The snapshots are the chart's own words from when it was picked. */
export type SongOfWeekPick = {
  id: Id;
  user_id?: Id | null;
  username?: Text;
  avatar?: Text;
  created_at?: Text;
  chart_id?: number;
  song_title_snapshot?: Text;
  artist_snapshot?: Text;
  jacket_url_snapshot?: Text;
  mode?: Text;
  level?: number;
  caption?: Text;
  /** Everybody's plays on the chart are ranked until the week ends. */
  is_challenge?: boolean | number;
  comment_count?: number;

  /** Only on the pick's own page. */
  is_owner?: boolean;
  linked_play?: LinkedPlay | null;
  challenge_standings?: ChallengeStanding[];
};
