/*
 * Checks the vote arithmetic and the slice outlines behind the tier cards. The vote tests start
 * from one shared tally of three votes and compare what withVote returns.
 */
import type { User } from "@/api/records/account";
import type { TierVotes } from "@/api/records/songs";
import { slicePath, withVote } from "./tiers";

const voter = (user_id: string) => ({ user_id, username: user_id, avatar: "" });
/**
 * Dividing by three fits the shared tally only: two names make a share of 2/3.
 */
const tier = (tier_name: string, ...names: string[]) => ({
  tier_name,
  votes: names.length,
  share: names.length / 3,
  voters: names.map(voter),
});
const votes: TierVotes = {
  tiers: [tier("Easy", "dax"), tier("Hard", "kwon", "mina")],
  total_votes: 3,
  consensus: "Hard",
  viewer_vote: "Hard",
  viewer_can_vote: true,
};
const mina = { id: "mina", username: "mina", avatar: null } as User;

// Moving mina to Easy keeps three votes, so there is still a consensus. Taking her out leaves two,
// too few for one. A tier the tally doesn't list counts for nobody, though viewer_vote still names
// it.
test.each([
  ["Easy", ["mina", "dax"], ["kwon"], 3, 2 / 3, "Easy"],
  [null, ["dax"], ["kwon"], 2, 1 / 2, null],
  ["Gone", ["dax"], ["kwon"], 2, 1 / 2, null],
])("a vote for %s moves the voter and the shares", (vote, easy, hard, total, share, consensus) => {
  const after = withVote(votes, mina, vote);
  expect(after.tiers.map(({ voters }) => voters.map(({ username }) => username))).toEqual([
    easy,
    hard,
  ]);
  expect(after).toMatchObject({ total_votes: total, consensus, viewer_vote: vote });
  expect(after.tiers[0]?.share).toBe(share);
});

// With no votes left the shares must be 0, not the NaN of 0 / 0.
test("the last vote withdrawn leaves no shares", () => {
  const alone = { ...votes, tiers: [tier("Easy"), tier("Hard", "mina")] };
  expect(withVote(alone, mina, null).tiers.map(({ share }) => share)).toEqual([0, 0]);
});

test("slices turn clockwise from the top and take the long way when they are more than half", () => {
  expect(slicePath(50, 50, 50, 0, 0.5)).toMatch(/^M 50 50 L 50 0 A 50 50 0 0 1 50 100 Z$/);
  expect(slicePath(50, 50, 50, 0, 0.75)).toMatch(/A 50 50 0 1 1 0 /);
});
