/*
 * Serves the community page of a chart, with its tier votes, notes and skill suggestions, and the
 * route for its official tier. The write routes share the records that chartTalkOf gives for the
 * current world, and the read routes work out their summaries from them on each request. Voting
 * depends on the viewer's best play, and suggesting depends on the song and on the viewer's latest
 * suggestion. Setting the official tier changes the chart and leaves the votes alone.
 */
import type { ChartCommunityData, SkillContributionStatus } from "@/api/records/songs";
import { isAdmin } from "@/shell/access";
import { administrator, type Call, caller, type Endpoints, refuse, writer } from "../../call.ts";
import { type Account, bylineOf } from "../../world/accounts.ts";
import { chartTalkOf, type Suggestion, skillsOf, votableTiers } from "../../world/charts/talk.ts";
import { isPass } from "../../world/scoring.ts";
import { isPhoenix2, type StepChart, skills, tiers } from "../../world/songs/songs.ts";
import type { World } from "../../world/world.ts";

/** Only players who have passed a chart may vote on its tier. */
function mayVote({ plays }: World, chart: StepChart, viewer: Account | undefined) {
  // The lookup is skipped for visitors, and a chart the viewer hasn't played has no best; both end
  // in false on the next line.
  const best = viewer && plays.bests(viewer.id).get(chart.id);
  return !!best && isPass(best.result);
}

function tierVotes(world: World, chart: StepChart, viewer?: Account) {
  // A chart without votes gets an empty map for this reply only. Nothing is stored, so reading
  // leaves no trace in the records.
  const votes = chartTalkOf(world).votes.get(chart.id) ?? new Map<string, string>();
  const tally = votableTiers.map((tier) => {
    // Each match adds one account, and an id without an account adds nothing. total_votes counts
    // such ids all the same, so it can exceed the sum of the tiers' votes.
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
  // The copy matters because sort works in place and would reorder the tiers in the reply. Equal
  // counts keep their order, which favours the tier listed first in votableTiers.
  const [leader] = [...tally].sort((a, b) => b.votes - a.votes);
  // With votes of 2, 1 and 1 the first tier is the consensus at a share of 0.5. Below three votes
  // there is none, and share is 0 when nobody has voted.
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
  // Searches from the end, where new suggestions are pushed, so an older one by the same player is
  // ignored. A visitor has no id to match and gets null.
  const latest = chartTalkOf(world).suggestions.findLast(
    ({ chartId, userId }) => chartId === chart.id && userId === viewer?.id,
  );
  const eligible = isPhoenix2(chart.song);
  return {
    current_skills: skillsOf(chartTalkOf(world), chart),
    latest_suggestion: latest ? asSuggestion(latest) : null,
    eligibility: {
      eligible,
      viewer_can_submit: eligible && !!viewer && latest?.status !== "pending",
    },
    skill_catalog: [...skills],
  };
}

/** Tier votes, notes and skill suggestions for charts. */
export const endpoints: Endpoints = (app, world) => {
  const charts = "/api/song-admin/charts/:id";
  const askedChart = (c: Call) =>
    world().songs.chart(c.req.param("id")) ?? refuse(404, "No such chart");

  app.get(`${charts}/community`, (c) => {
    const chart = askedChart(c);
    const notes = chartTalkOf(world()).notes.filter(({ chartId }) => chartId === chart.id);
    return c.json({
      tier_votes: tierVotes(world(), chart, c.get("user")),
      votable_tiers: votableTiers,
      notes: notes.map(({ id, author, body }) => ({
        id,
        ...bylineOf(author),
        body,
      })),
    } satisfies ChartCommunityData);
  });

  app.put(`${charts}/community/tier-vote`, async (c) => {
    // The player and the chart are settled before the body is read, so an unknown chart is refused
    // whatever the body holds.
    const [viewer, chart] = [caller(c), askedChart(c)];
    const { tier_name: tier } = await c.req.json<{ tier_name: string | null }>();
    const { votes } = chartTalkOf(world());
    // Rebuilds the entries without this player's own, which keeps one vote per player. With a tier
    // of null nothing is added back, so the vote is withdrawn without the check on passing the
    // chart.
    const others = [...(votes.get(chart.id) ?? [])].filter(([id]) => id !== viewer.id);
    if (tier !== null) {
      if (!votableTiers.includes(tier)) return refuse(400, "No such tier");
      if (!mayVote(world(), chart, viewer)) return refuse(403, "Clear this chart first");
      // Goes in front, so the new Map lists the latest voter first. Simply setting the key on the
      // old map would leave a changed vote at its former place.
      others.unshift([viewer.id, tier]);
    }
    votes.set(chart.id, new Map(others));
    return c.json({ ok: true });
  });

  app.post(`${charts}/community/notes`, async (c) => {
    const [author, chart] = [writer(c), askedChart(c)];
    const { body } = await c.req.json<{ body: string }>();
    if (!body.trim()) return refuse(400, "A note needs a text");
    const { notes, nextNote } = chartTalkOf(world());
    // The counter comes from the chart talk, not from the array's length, so taking a note out of
    // the array doesn't alter how ids are given. The body is stored untrimmed; trimming serves
    // only the check for blank text.
    notes.push({ id: nextNote(), chartId: chart.id, author, body });
    return c.json({ ok: true });
  });

  app.delete(`${charts}/community/notes/:note`, (c) => {
    const viewer = caller(c);
    const { notes } = chartTalkOf(world());
    // The path gives the id as text, so the number is converted before the comparison.
    const note = notes.find(({ id }) => String(id) === c.req.param("note"));
    if (!note) return refuse(404, "No such note");
    if (note.author !== viewer && !isAdmin(viewer)) return refuse(403, "That note isn't yours");
    // Removes the note from the shared array itself; filtering into a new array here would leave
    // the stored notes unchanged.
    notes.splice(notes.indexOf(note), 1);
    return c.json({ ok: true });
  });

  app.put(`${charts}/tier`, async (c) => {
    // The result isn't used, so this call has to end the request by itself for anyone else. It
    // comes before the body is read.
    administrator(c);
    const { tier_name: tier } = await c.req.json<{ tier_name: string }>();
    if (!tiers.includes(tier)) return refuse(400, "No such tier");
    askedChart(c).tier = tier;
    return c.json({ ok: true });
  });

  app.get(`${charts}/skill-suggestions`, (c) =>
    c.json(contribution(world(), askedChart(c), c.get("user"))),
  );

  app.post(`${charts}/skill-suggestions`, async (c) => {
    const [viewer, chart] = [caller(c), askedChart(c)];
    const { skills: slugs } = await c.req.json<{ skills: string[] }>();
    // Reads the rule from contribution, so the check here and the flag sent to the page stay the
    // same: a suitable song and no pending suggestion from this player.
    if (!contribution(world(), chart, viewer).eligibility.viewer_can_submit) {
      return refuse(409, "This chart takes no suggestion from you now");
    }
    // Walks the catalogue, so slugs of ["a", "a", "b"] give at most two skills, in catalogue
    // order. Unknown slugs vanish, and if nothing is left the request is refused.
    const proposed = skills.filter(({ slug }) => slugs.includes(slug));
    if (!proposed.length) return refuse(400, "Pick at least one skill");
    const { suggestions, nextSuggestion } = chartTalkOf(world());
    // A suggestion starts as pending, which itself blocks the next one from this player on this
    // chart until its status changes.
    const suggestion: Suggestion = {
      id: nextSuggestion(),
      chartId: chart.id,
      userId: viewer.id,
      status: "pending",
      skills: proposed,
      review_note: "",
      at: Date.now(),
    };
    suggestions.push(suggestion);
    return c.json({ suggestion: asSuggestion(suggestion) });
  });
};
