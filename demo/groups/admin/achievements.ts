/*
 * Answers administrators' requests about achievement series and the tiers inside them, working
 * directly on the world's own objects. The lookups check the caller first and refuse with 404, so
 * a handler that has its series or tier can change it in place. Changing a tier awards nothing by
 * itself: `awardedFrom` is the measure from which players hold the badge, and of these routes only
 * the evaluation moves it, and only downwards. Tiers are sorted by threshold again after each
 * insertion or edit.
 */
import type { AchievementSeries } from "@/api/records/adminAchievements";
import { readWhole } from "@/lib/numbers";
import { administrator, type Call, type Endpoints, refuse } from "../../call.ts";
import { achievementSeriesOf, measuredBy, type Series } from "../../world/achievements.ts";
import { fieldsIn, pictureIn } from "../../world/files.ts";
import { withId } from "../../world/ids.ts";

export const endpoints: Endpoints = (app, world) => {
  const allOf = (c: Call) => {
    administrator(c);
    return achievementSeriesOf(world()).all;
  };
  const asked = (c: Call) =>
    withId(allOf(c), c.req.param("series")) ?? refuse(404, "No such achievement series");
  const askedTier = (c: Call) =>
    withId(asked(c).tiers, c.req.param("tier")) ?? refuse(404, "No such achievement tier");

  // Measures the accounts afresh on each call, so the count follows the players' progress. From
  // `Infinity` no finite measure is enough, which gives a new tier 0 holders until it is
  // evaluated.
  const holders = (series: Series, from: number) =>
    world().accounts.filter((player) => measuredBy(series, player, world()) >= from).length;

  // A new series starts from empty texts, so a missing name is refused. An edit passes the series
  // itself and keeps whatever the body leaves out.
  const naming = async (c: Call, known = { name: "", description: "" }) => {
    const { name = known.name, description = known.description } =
      await c.req.json<Partial<typeof known>>();
    return name.trim() ? { name, description } : refuse(400, "A series needs a name");
  };

  const tierFrom = async (c: Call, known?: Series["tiers"][number]) => {
    const form = await c.req.formData();
    // Later spreads win: defaults, then the known tier, then the form. An edit therefore carries
    // `id` and `awardedFrom` through unchanged.
    const tier = {
      name: "",
      description: "",
      image: "",
      threshold: 0,
      ...known,
      ...fieldsIn(form, ["name", "description"], String),
      ...fieldsIn(form, ["threshold"], readWhole),
      ...pictureIn(world(), form),
    };
    if (!tier.name || tier.threshold < 1) return refuse(400, "A tier needs a name and a threshold");
    return tier.image || known ? tier : refuse(400, "A tier needs a badge");
  };
  const sort = ({ tiers }: Series) => tiers.sort((a, b) => a.threshold - b.threshold);

  app.get("/api/auth/admin/achievements", (c) =>
    c.json({
      series: allOf(c).map(
        (series): AchievementSeries => ({
          ...series,
          tiers: series.tiers.map(({ awardedFrom, ...tier }) => ({
            ...tier,
            award_count: holders(series, awardedFrom),
          })),
        }),
      ),
    }),
  );

  app.post("/api/auth/admin/achievements", async (c) => {
    const all = allOf(c);
    const { key } = await c.req.json<{ key: string }>();
    if (all.some((series) => series.key === key)) return refuse(409, "This key is already in use");
    const id = achievementSeriesOf(world()).nextId();
    all.push({ id, key, ...(await naming(c)), tiers: [] });
    return c.json({ id }, 201);
  });

  app.put("/api/auth/admin/achievements/:series", async (c) => {
    const series = asked(c);
    return c.json({ id: Object.assign(series, await naming(c, series)).id });
  });

  app.delete("/api/auth/admin/achievements/:series", (c) => {
    const all = allOf(c);
    // `asked` refuses before `indexOf` could give -1, with which `splice` would remove the last
    // series.
    all.splice(all.indexOf(asked(c)), 1);
    return c.json({ ok: true });
  });

  app.post("/api/auth/admin/achievements/:series/tiers", async (c) => {
    const series = asked(c);
    const tier = await tierFrom(c);
    const id = achievementSeriesOf(world()).nextTier();
    series.tiers.push({ id, ...tier, awardedFrom: Number.POSITIVE_INFINITY });
    sort(series);
    return c.json({ id }, 201);
  });

  app.put("/api/auth/admin/achievements/:series/tiers/:tier", async (c) => {
    const tier = askedTier(c);
    Object.assign(tier, await tierFrom(c, tier));
    sort(asked(c));
    return c.json({ ok: true });
  });

  app.delete("/api/auth/admin/achievements/:series/tiers/:tier", (c) => {
    const { tiers } = asked(c);
    tiers.splice(tiers.indexOf(askedTier(c)), 1);
    return c.json({ ok: true });
  });

  app.post("/api/auth/admin/achievements/evaluate/:key", (c) => {
    const series =
      allOf(c).find(({ key }) => key === c.req.param("key")) ??
      refuse(404, "No such achievement series");
    let awarded = 0;
    // With measures 8, 12 and 15, a new tier at threshold 10 goes from `Infinity` to 10 and adds 2
    // - 0 = 2. Raised to 20, it stays at 10 and adds 0. Lowered to 5, it goes to 5 and adds 3 - 2
    // = 1.
    for (const tier of series.tiers) {
      // Nobody loses a badge because it has become harder.
      const from = Math.min(tier.threshold, tier.awardedFrom);
      awarded += holders(series, from) - holders(series, tier.awardedFrom);
      tier.awardedFrom = from;
    }
    return c.json({ awarded });
  });
};
