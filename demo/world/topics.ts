import type { Account } from "./accounts.ts";
import type { WorldPlay } from "./plays.ts";
import type { World } from "./world.ts";

/** Anything that has comments. */
export type Topic = {
  id: number;
  /** "post", "play", "event". */
  type: string;
  /** For notifications: "commented on your score". */
  name: string;
  /** A short description that tells it from the owner's others. */
  about?: string;
  /** Its page in the app. */
  link: string;
  owner?: Account;
  /** When it appeared. Comments can't be older. */
  at: number;
};

/** The beginning of a text, short enough for a list. */
export const excerpt = (text: string) =>
  text.length > 90 ? `${[...text].slice(0, 89).join("")}…` : text;

/** "Paper Lantern S18". */
export const chartName = ({ song, mode, level }: WorldPlay["chart"]) =>
  `${song.title} ${mode.charAt(0)}${level}`;

export const playTopic = ({ plays }: World, play: WorldPlay): Topic => ({
  id: play.id,
  type: "play",
  name: "score",
  link: `/play/${play.id}`,
  owner: play.player,
  // A play imported since then may have an old date.
  at: plays.start.play(play.id) ? play.at : Date.now(),
});
