/*
 * Collects what players say of a chart and lets administrators set its official tier. Votes, notes
 * and suggestions live in the world's chartTalk, which the read routes summarise and the write
 * routes change in place. Votes are kept per chart as a map from player id to tier, so a player
 * has one vote at most. The official tier sits on the chart itself and isn't touched by the votes.
 */
import type { ChartCommunityData, SkillContributionStatus } from "@/api/records/songs";
import { isAdmin } from "@/shell/access";
import { type AddGroup, type Call, caller, refuse } from "../service.ts";
import { type Suggestion, skillsOf, votableTiers } from "../world/chartTalk.ts";
import { isPass } from "../world/scoring.ts";
import { isPhoenix2, type StepChart, skills, tiers } from "../world/songs.ts";
import type { Account, World } from "../world/world.ts";

/** Only who has passed a chart says how hard that is. */
function mayVote({ plays }: World, chart: StepChart, viewer: Account | undefined) {
  // Without a viewer this stays undefined and the answer is false, so the community page can be
  // built for visitors too.
  const best = viewer && plays.bests(viewer.id).get(chart.id);
  return !!best && isPass(best.result);
}

function tierVotes(world: World, chart: StepChart, viewer?: Account) {
  const votes = world.chartTalk.votes.get(chart.id) ?? new Map<string, string>();
  const tally = votableTiers.map((tier) => {
    // A vote whose account can't be found gives an empty array, which flatMap drops. It still
    // counts in votes.size, so the shares can add up to less than 1.
    const voters = [...votes].flatMap(([id, vote]) =>
      vote === tier ? (world.account(id) ?? []) : [],
    );
    return {
      tier_name: tier,
      votes: voters.length,
      share: votes.size ? voters.length / votes.size : 0,
      voters: voters.map(({ id, username, avatar }) => ({
        user_id: id,
        username,
        avatar: avatar ?? "",
      })),
    };
  });
  // Sorts a copy, so the reply keeps the order of votableTiers. The sort is stable, so in a tie
  // the tier that stands earlier in votableTiers leads.
  const [leader] = [...tally].sort((a, b) => b.votes - a.votes);
  // Consensus takes three votes in all but no majority: votes of 2 and 1 name the first tier, and
  // 1, 1 and 1 name the earliest of the three. Two votes give null, even if they agree.
  return {
    tiers: tally,
    total_votes: votes.size,
    consensus: votes.size >= 3 && leader ? leader.tier_name : null,
    viewer_vote: votes.get(viewer?.id ?? "") ?? null,
    viewer_can_vote: mayVote(world, chart, viewer),
  };
}

const asSuggestion = ({ status, skills, review_note }: Suggestion) => ({
  status,
  skills,
  review_note,
});

function contribution(world: World, chart: StepChart, viewer?: Account): SkillContributionStatus {
  // Suggestions are appended, so the last match is the newest. While that one is pending,
  // viewer_can_submit stays false.
  const latest = world.chartTalk.suggestions.findLast(
    ({ chartId, userId }) => chartId === chart.id && userId === viewer?.id,
  );
  const eligible = isPhoenix2(chart.song);
  return {
    current_skills: skillsOf(world.chartTalk, chart),
    latest_suggestion: latest ? asSuggestion(latest) : null,
    eligibility: {
      eligible,
      viewer_can_submit: eligible && !!viewer && latest?.status !== "pending",
    },
    skill_catalog: [...skills],
  };
}

/** What players say of a chart: votes on its tier, notes, and the skills it asks for. */
export const addSongAdmin: AddGroup = (app, world) => {
  const charts = "/api/song-admin/charts/:id";
  const askedChart = (c: Call) =>
    world().songs.chart(c.req.param("id")) ?? refuse(404, "No such chart");

  app.get(`${charts}/community`, (c) => {
    const chart = askedChart(c);
    const notes = world().chartTalk.notes.filter(({ chartId }) => chartId === chart.id);
    return c.json({
      tier_votes: tierVotes(world(), chart, c.get("user")),
      votable_tiers: votableTiers,
      notes: notes.map(({ id, author, body }) => ({
        id,
        user_id: author.id,
        username: author.username,
        avatar: author.avatar,
        body,
      })),
    } satisfies ChartCommunityData);
  });

  app.put(`${charts}/community/tier-vote`, async (c) => {
    const [viewer, chart] = [caller(c), askedChart(c)];
    const { tier_name: tier } = await c.req.json<{ tier_name: string | null }>();
    const { votes } = world().chartTalk;
    // Taking out the player's earlier vote first lets a new one replace it, and a tier of null
    // simply withdraws it. The new vote goes in front, and as a Map keeps insertion order, voters
    // are listed newest first.
    const others = [...(votes.get(chart.id) ?? [])].filter(([id]) => id !== viewer.id);
    if (tier !== null) {
      if (!votableTiers.includes(tier)) return refuse(400, "No such tier");
      if (!mayVote(world(), chart, viewer)) return refuse(403, "Clear this chart first");
      others.unshift([viewer.id, tier]);
    }
    // Stored only after the checks, so a refused vote leaves the earlier one in place.
    votes.set(chart.id, new Map(others));
    return c.json({ ok: true });
  });

  app.post(`${charts}/community/notes`, async (c) => {
    const [author, chart] = [caller(c), askedChart(c)];
    // Only an explicit false stops the note; a missing value passes. The third argument gives this
    // refusal a code of its own.
    if (author.guidelines_accepted === false) {
      return refuse(403, "Accept the community guidelines first", "guidelines_required");
    }
    const { body } = await c.req.json<{ body: string }>();
    if (!body.trim()) return refuse(400, "A note needs a text");
    const { notes } = world().chartTalk;
    // The id follows that of the last note: after a last id of 4 comes 5, and an empty array
    // starts at 1.
    notes.push({ id: (notes.at(-1)?.id ?? 0) + 1, chartId: chart.id, author, body });
    return c.json({ ok: true });
  });

  app.delete(`${charts}/community/notes/:note`, (c) => {
    const viewer = caller(c);
    const { notes } = world().chartTalk;
    const note = notes.find(({ id }) => String(id) === c.req.param("note"));
    if (!note) return refuse(404, "No such note");
    // The author is compared as an object, so the note must hold the very account that caller
    // returns.
    if (note.author !== viewer && !isAdmin(viewer)) return refuse(403, "That note isn't yours");
    notes.splice(notes.indexOf(note), 1);
    return c.json({ ok: true });
  });

  app.put(`${charts}/tier`, async (c) => {
    if (!isAdmin(caller(c))) return refuse(403, "Only administrators set the official tier");
    const { tier_name: tier } = await c.req.json<{ tier_name: string }>();
    if (!tiers.includes(tier)) return refuse(400, "No such tier");
    // The chart is looked up last, so a bad tier is refused before an unknown chart. The
    // assignment changes the shared chart, so later reads see the new tier.
    askedChart(c).tier = tier;
    return c.json({ ok: true });
  });

  app.get(`${charts}/skill-suggestions`, (c) =>
    c.json(contribution(world(), askedChart(c), c.get("user"))),
  );

  app.post(`${charts}/skill-suggestions`, async (c) => {
    const [viewer, chart] = [caller(c), askedChart(c)];
    const { skills: slugs } = await c.req.json<{ skills: string[] }>();
    // Uses the same calculation that the read route sends, so what the page offers and what is
    // accepted here can't drift apart.
    if (!contribution(world(), chart, viewer).eligibility.viewer_can_submit) {
      return refuse(409, "This chart takes no suggestion from you now");
    }
    // Filtering the catalogue rather than the request drops unknown slugs, counts a repeated slug
    // once and keeps the catalogue's order.
    const proposed = skills.filter(({ slug }) => slugs.includes(slug));
    if (!proposed.length) return refuse(400, "Pick at least one skill");
    const { suggestions } = world().chartTalk;
    // Counting the array gives the next id: after two suggestions comes 3. This holds as long as
    // entries are only ever added.
    const suggestion: Suggestion = {
      id: suggestions.length + 1,
      chartId: chart.id,
      userId: viewer.id,
      status: "pending",
      skills: proposed,
      review_note: "",
    };
    suggestions.push(suggestion);
    return c.json({ suggestion: asSuggestion(suggestion) });
  });
};
