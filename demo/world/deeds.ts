/*
 * Words the notifications about pumps, comments, follows and beaten scores. The functions only
 * build the content and send nothing; whom it is for is up to the caller. The time can be passed
 * in for events in the past, or comes from the comment itself.
 */
import type { Account } from "./accounts.ts";
import type { StoredComment } from "./comments.ts";
import type { News } from "./notify.ts";
import type { WorldPlay } from "./plays.ts";
import { excerpt, type Topic } from "./topics.ts";

/** Notifications about what others did, for `notify`. */
type Told = News & { at: number };

export type Pumped = Pick<Topic, "name" | "about" | "link" | "owner">;

export const pumped = ({ name, about, link }: Pumped, from: Account, at = Date.now()): Told => ({
  from,
  title: `${from.username} pumped your ${name}`,
  message: about,
  link,
  at,
});

/**
 * Removing a comment looks for this same sender, link and excerpt, so a change here has to be made
 * in comments.ts as well.
 */
const said = ({ topic, author, content, at }: StoredComment, deed: string): Told => ({
  from: author,
  title: `${author.username} ${deed}`,
  message: excerpt(content),
  link: topic.link,
  at,
});

export const commented = (comment: StoredComment) =>
  said(comment, `commented on your ${comment.topic.name}`);

export const replied = (comment: StoredComment) => said(comment, "replied to your comment");

/**
 * The @ is encoded along with the name, so mina's link is /profile/%40mina.
 */
export const followed = (from: Account, at = Date.now()): Told => ({
  from,
  title: `${from.username} follows you`,
  link: `/profile/${encodeURIComponent(`@${from.username}`)}`,
  at,
});

/** A play that beat another player's best. */
export type Victory = { play: WorldPlay; beaten: WorldPlay };

/** All by one player over one other. */
export function beat([first, ...others]: [Victory, ...Victory[]], at = Date.now()): Told {
  // The tuple type rules out an empty list. The first victory supplies the player and the link for
  // all, so put the one to open in front.
  const { play, beaten } = first;
  const from = play.player;
  // Only shown for a single victory: 985,000 against 982,500 reads "By 2,500 points." Three
  // victories give just the number of charts.
  const ahead = (play.result.score - beaten.result.score).toLocaleString("en");
  return {
    from,
    title: others.length
      ? `${from.username} beat your scores on ${others.length + 1} charts`
      : `${from.username} beat your score on ${play.chart.song.title}`,
    message: others.length ? undefined : `By ${ahead} points.`,
    link: `/play/${play.id}`,
    at,
  };
}
