import type { Id } from "../address";

type Text = string | null;

/** How far a player has come with the song list of a speed tournament. */
export type B1gOneProgress = {
  event?: B1gOneEvent | null;
  tournaments?: readonly B1gOneTournament[] | null;
};

export type B1gOneEvent = {
  name?: Text;
  location?: Text;
  /** The organisers' current edition of the list. */
  song_list_version?: Text;
};

export type B1gOneTournament = {
  key: string;
  name?: Text;
  /** The charts of its list, and how many of them have a score. */
  summary?: { charts?: number | null; played?: number | null } | null;
};

/** The song list of one tournament, with the player's own data on each chart. */
export type B1gOneBoard = {
  event: B1gOneEvent;
  tournaments: B1gOneTournament[];
  tournament: { key: string };
  /** A chart that stands in several rounds counts once. */
  distinct_summary: B1gOneCounts;
  rounds: B1gOneRound[];
};

export type B1gOneCounts = {
  charts: number;
  played: number;
  passed: number;
  targets_set: number;
  targets_met: number;
  hj: number;
};

export type B1gOneRound = {
  key: string;
  name: string;
  field: string;
  format: string;
  summary: Pick<B1gOneCounts, "charts" | "played">;
  groups: B1gOneChartGroup[];
};

export type B1gOneChartGroup = {
  mode: string;
  level: number;
  label?: Text;
  charts: B1gOneChart[];
};

export type B1gOneChart = {
  /** Names the chart in everything that the player keeps on it. */
  chart_key: string;
  /** Missing if the catalogue doesn't have the chart. */
  chart_id?: Id | null;
  unmatched?: boolean;
  title: string;
  artist?: Text;
  mode: string;
  level: number;
  /** As printed on the organisers' poster. */
  listed_level: number;
  level_differs?: boolean;
  plays_like?: number | null;
  bpm?: number | string | null;
  jacket_url?: Text;
  /** The edition that added the chart, if it wasn't on the earlier posters. */
  new_in?: Text;
  attempts: number;
  best?: (B1gOneResult & { date_played?: Text }) | null;
  /** Oldest first. */
  history: B1gOnePlay[];
  /** 0 without one. */
  target_score: number;
  target_met: boolean;
  /** Practised on hard judge. */
  hj: boolean | 0 | 1;
  photos: B1gOnePhoto[];
};

type B1gOneResult = { score: number; grade?: Text; is_pass: boolean };

export type B1gOnePlay = B1gOneResult & { played_at?: Text };

/** A photo of a result screen. */
export type B1gOnePhoto = {
  id: Id;
  url: string;
  thumb_url: string;
  created_at?: Text;
  note?: Text;
};
