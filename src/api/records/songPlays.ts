/*
 * Types for song lists and for a song's play statistics, which nest from song to chart to best
 * play. They check nothing at run time.
 */
import type { Figure } from "./plays";

/** A song as the home page shows it. */
export type ListedSong = {
  song_group_key: string;
  title: string;
  artist?: string;
  jacket_url?: string | null;
};

/**
 * Fits wherever a `ListedSong` is expected, as it only adds a count.
 */
export type PlayedSong = ListedSong & { play_count?: Figure };

export type LatestRelease = { songs?: ListedSong[] | null };
export type MostPlayed = { songs?: PlayedSong[] | null };

export type BestPlay = {
  username?: string;
  avatar?: string | null;
  score?: Figure;
  grade?: string | null;
  passing?: boolean;
};

/** How the app's players play one chart. */
export type TavoroChartStats = {
  mode?: string;
  level?: Figure;
  plays?: Figure;
  players?: Figure;
  passes?: Figure;
  /**
   * Can be null or missing, so test it before reading its fields.
   */
  best?: BestPlay | null;
};

export type TavoroSongStats = {
  total_plays?: Figure;
  players?: Figure;
  charts?: TavoroChartStats[] | null;
};
