import type { Account } from "./accounts.ts";
import type { WorldPlay } from "./plays.ts";
import type { World } from "./world.ts";

/** Whatever players talk about. */
export type Topic = {
  id: number;
  /** "post", "play", "event". */
  type: string;
  /** What its owner is told of: "commented on your score". */
  name: string;
  /** Tells it from their others, in a few words. */
  about?: string;
  /** Its page in the app. */
  link: string;
  owner?: Account;
  /** When it came. Before that nobody can have said anything about it. */
  at: number;
};

/** The beginning of a text, as much as a list has room for. */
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
  // What was imported since may have been played long ago.
  at: plays.start.play(play.id) ? play.at : Date.now(),
});
