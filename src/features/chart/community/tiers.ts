import type { User } from "@/api/records/account";
import type { TierVotes } from "@/api/records/songs";
import { inks } from "@/ui/colors";
import type { Given } from "@/ui/themes";

const colors = new Map<string, Given>([
  ["VeryEasy", "#4ade80"],
  ["Easy", "#a3e635"],
  ["Medium", "#facc15"],
  ["Hard", "#fb923c"],
  ["VeryHard", inks.red],
  ["Overrated", inks.violet],
  ["Underrated", "#38bdf8"],
]);

/** What an administrator can set. Players can't vote for the last one. */
export const officialTiers = [...colors.keys(), "Unrecorded"];

export const tierColor = (tier: string, otherwise: Given = "#888888") =>
  colors.get(tier) ?? otherwise;

/** With fewer votes there is no consensus. */
const votesForConsensus = 3;

/** The tally with the viewer's vote for a tier, or without any vote of theirs. */
export function withVote(votes: TierVotes, viewer: User, tier: string | null): TierVotes {
  const voter = { user_id: viewer.id, username: viewer.username, avatar: viewer.avatar ?? "" };
  const counted = votes.tiers.map((each) => {
    const others = each.voters.filter(({ user_id }) => String(user_id) !== String(viewer.id));
    const voters = each.tier_name === tier ? [voter, ...others] : others;
    return { ...each, voters, votes: voters.length };
  });
  const total = counted.reduce((sum, each) => sum + each.votes, 0);
  const most = Math.max(...counted.map((each) => each.votes));
  const leader = counted.find((each) => each.votes === most);
  return {
    ...votes,
    tiers: counted.map((each) => ({ ...each, share: total ? each.votes / total : 0 })),
    total_votes: total,
    consensus: total >= votesForConsensus && leader ? leader.tier_name : null,
    viewer_vote: tier,
  };
}

/** The outline of a pie slice, clockwise from the top. `start` and `share` are fractions of a full turn. */
export function slicePath(cx: number, cy: number, r: number, start: number, share: number) {
  const pointAt = (part: number) => {
    const angle = part * 2 * Math.PI - Math.PI / 2;
    return `${cx + r * Math.cos(angle)} ${cy + r * Math.sin(angle)}`;
  };
  const large = share > 0.5 ? 1 : 0;
  return `M ${cx} ${cy} L ${pointAt(start)} A ${r} ${r} 0 ${large} 1 ${pointAt(start + share)} Z`;
}
