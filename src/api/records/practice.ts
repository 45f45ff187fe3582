type Text = string | null;

/** How far a player has come with the song list of a speed tournament. */
export type B1gOneProgress = {
  event?: { name?: Text; location?: Text; song_list_version?: Text } | null;
  tournaments?: readonly B1gOneTournament[] | null;
};

export type B1gOneTournament = {
  key: string;
  name?: Text;
  /** The charts of its list, and how many of them have a score. */
  summary?: { charts?: number | null; played?: number | null } | null;
};
