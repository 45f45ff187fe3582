/*
 * Feeds malformed responses to the cleaners and checks two rules: a bad record or field is dropped
 * or emptied without harm to its neighbours, but a response without its required list throws.
 */
import type { ChartCommunityData, ChartDetail, SkillContributionStatus } from "@/api/records/songs";
import { cleanChartDetail, cleanCommunity, cleanSkillStatus } from "./clean";

test("odd records take no more than their own place on a chart's page", () => {
  const user = { id: "u2", username: "dax" };
  const detail = {
    chart: { title: {}, level: "21", tier_name: 7, skills: [null, { slug: "jumps" }] },
    history: [null, { id: 1, grade: [], hr_series: [120, 140] }],
    friend_records: [null, { user }, { user, best: { score: 5 }, highest_replay: "x" }],
  } as unknown as ChartDetail;
  expect(cleanChartDetail(detail)).toMatchObject({
    chart: {
      title: "",
      level: 21,
      tier_name: null,
      skills: [{ slug: "jumps", name: "jumps" }],
    },
    user_summary: null,
    history: [{ id: 1, hr_series: [120, 140] }],
    friend_records: [{ user, best: { score: 5 }, highest_replay: null }],
    official_video_id: "",
  });
});

test("a tier's figures may come as text, and its name not at all", () => {
  const tiers = [{ tier_name: "Hard", votes: "3", share: "0.5" }, { tier_name: null }];
  const response = { tier_votes: { tiers }, notes: [] } as unknown as ChartCommunityData;
  expect(cleanCommunity(response).tier_votes.tiers).toEqual([
    { tier_name: "Hard", votes: 3, share: 0.5, voters: [] },
    { tier_name: "", votes: 0, share: 0, voters: [] },
  ]);
});

test("a response without its list has failed, one without votes has none", () => {
  expect(cleanCommunity({ notes: [] })).toEqual({
    tier_votes: { tiers: [], total_votes: 0, consensus: null, viewer_vote: null },
    votable_tiers: [],
    notes: [],
  });
  // The votes may be missing, but notes and current_skills may not.
  expect(() => cleanCommunity({} as ChartCommunityData)).toThrow();
  expect(() => cleanSkillStatus({} as SkillContributionStatus)).toThrow();
});
