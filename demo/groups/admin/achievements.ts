import type { AchievementSeries } from "@/api/records/adminAchievements";
import { readWhole } from "@/lib/numbers";
import { administrator, type Call, type Endpoints, refuse } from "../../call.ts";
import { achievementSeriesOf, measuredBy, type Series } from "../../world/achievements.ts";
import { keepFile } from "../../world/files.ts";

export const endpoints: Endpoints = (app, world) => {
  const allOf = (c: Call) => {
    administrator(c);
    return achievementSeriesOf(world()).all;
  };
  const asked = (c: Call) =>
    allOf(c).find(({ id }) => String(id) === c.req.param("series")) ??
    refuse(404, "No such achievement series");
  const askedTier = (c: Call) =>
    asked(c).tiers.find(({ id }) => String(id) === c.req.param("tier")) ??
    refuse(404, "No such achievement tier");

  const holders = (series: Series, from: number) =>
    world().accounts.filter((player) => measuredBy(series, player, world()) >= from).length;

  const naming = async (c: Call) => {
    const { name, description } = await c.req.json<Record<string, unknown>>();
    if (!String(name ?? "").trim()) return refuse(400, "A series needs a name");
    return { name: String(name), description: String(description ?? "") };
  };

  /** What a form changes in a tier. Without a picture the old one stays. */
  const tierFrom = async (c: Call) => {
    const form = await c.req.formData();
    const image = form.get("image");
    const name = String(form.get("name") ?? "");
    const threshold = readWhole(form.get("threshold"));
    if (!name || threshold < 1) return refuse(400, "A tier needs a name and a threshold");
    return {
      name,
      threshold,
      description: String(form.get("description") ?? ""),
      ...(image instanceof Blob && { image: keepFile(world(), image) }),
    };
  };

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
    const series = Object.assign(asked(c), await naming(c));
    return c.json({ id: series.id });
  });

  app.delete("/api/auth/admin/achievements/:series", (c) => {
    const all = allOf(c);
    all.splice(all.indexOf(asked(c)), 1);
    return c.json({ ok: true });
  });

  app.post("/api/auth/admin/achievements/:series/tiers", async (c) => {
    const { tiers } = asked(c);
    const { image, ...tier } = await tierFrom(c);
    if (!image) return refuse(400, "A tier needs a badge");
    const id = achievementSeriesOf(world()).nextTier();
    tiers.push({ id, image, ...tier, awardedFrom: Number.POSITIVE_INFINITY });
    tiers.sort((a, b) => a.threshold - b.threshold);
    return c.json({ id }, 201);
  });

  app.put("/api/auth/admin/achievements/:series/tiers/:tier", async (c) => {
    Object.assign(askedTier(c), await tierFrom(c));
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
    for (const tier of series.tiers) {
      // Nobody loses a badge because it has become harder.
      const from = Math.min(tier.threshold, tier.awardedFrom);
      awarded += holders(series, from) - holders(series, tier.awardedFrom);
      tier.awardedFrom = from;
    }
    return c.json({ awarded });
  });
};
