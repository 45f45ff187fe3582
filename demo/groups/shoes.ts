/*
 * Serves a shoe catalogue, each player's cabinet of pairs, and statistics on which models are
 * popular. All of it rests on the world's one list of pairs: cabinets filter it by owner, and
 * statistics group it by model. Changes to a pair first check that it belongs to the caller, then
 * go through the shoe store and answer with the cabinet as it is afterwards. New pairs come from
 * the catalogue or from typed names.
 */
import type { NewShoe } from "@/api/groups/piugame";
import type {
  CabinetShoe,
  ShoeCabinet,
  ShoeCatalogEntry,
  ShoeModelStat,
  ShoeStats,
  ShoeUser,
  ShoeUsers,
} from "@/api/records/shoes";
import { askedPlayer, type Call, caller, type Endpoints, refuse } from "../call.ts";
import type { Account } from "../world/accounts.ts";
import { keepFile } from "../world/files.ts";
import { modelKey, type Pair, shoesOf } from "../world/shoes.ts";
import { serverTime } from "../world/time.ts";
import type { World } from "../world/world.ts";

/**
 * Counts distinct values. Accounts are compared by identity, so a player with three pairs counts
 * once.
 */
const count = (values: readonly unknown[]) => new Set(values).size;
/**
 * Pairs without a colorway are left out, so they don't count as one of their own.
 */
const colorwaysOf = (pairs: readonly Pair[]) => [
  ...new Set(pairs.map(({ colorway }) => colorway).filter(Boolean)),
];

/**
 * Needs at least one pair, as the first one stands for the whole model. The image comes from the
 * catalogue: the display entry if there is one, else the model's first entry, else null.
 */
function asModel(world: World, id: number, pairs: readonly Pair[]): ShoeModelStat {
  const [first] = pairs as [Pair, ...Pair[]];
  const { make, model } = first;
  const colours = shoesOf(world).catalog.filter((shoe) => modelKey(shoe) === modelKey(first));
  const shown = colours.find(({ isDisplay }) => isDisplay) ?? colours[0];
  return {
    id,
    make,
    model,
    image_data: shown?.image ?? null,
    player_count: count(pairs.map(({ owner }) => owner)),
    colorway_count: colorwaysOf(pairs).length,
  };
}

/** All models that players have, most popular first. */
const rankedModels = (world: World) =>
  [...shoesOf(world).byModel()]
    .map(([id, pairs]) => asModel(world, id, pairs))
    .sort((a, b) => Number(b.player_count) - Number(a.player_count));

/**
 * The pairs are the owner's pairs of one model, while the current pair is looked up among
 * everything they own. So somebody who now wears another model has is_current_pair false.
 */
function asUser(world: World, owner: Account, pairs: readonly Pair[]): ShoeUser {
  const current = shoesOf(world).currentOf(owner);
  return {
    id: owner.id,
    username: owner.username,
    avatar: owner.avatar,
    nationality: owner.nationality,
    skill_title: owner.skill_title,
    is_current_pair: pairs.some((pair) => pair === current),
    has_active_pair: pairs.some(({ retiredAt }) => !retiredAt),
    matching_shoe_count: pairs.length,
    colorways: colorwaysOf(pairs),
  };
}

/**
 * Steps are estimated from songs alone: 100 logged songs make 64,000 steps.
 */
const stepsPerSong = 640;

function cabinetOf(world: World, owner: Account): ShoeCabinet {
  // The function is taken off the store and called bare, so it must not rely on "this".
  const { pairs, currentOf } = shoesOf(world);
  // Filtering makes a new array, which is why it can be reversed in place below without turning
  // the shared list around.
  const own = pairs.filter((pair) => pair.owner === owner);
  const current = currentOf(owner);
  const songs = own.reduce((sum, pair) => sum + pair.songs, 0);
  // Pairs are listed last first. Being current is checked before being retired, and a pair that is
  // neither is available. Songs of retired pairs still count towards the lifetime totals.
  return {
    shoes: own.reverse().map((pair): CabinetShoe => {
      const { id, make, model, colorway, image, retiredAt } = pair;
      return {
        id,
        make,
        model,
        colorway,
        image_data: image ?? null,
        is_current: pair === current,
        retired_at: retiredAt ? serverTime(retiredAt) : null,
        status: pair === current ? "current" : retiredAt ? "retired" : "available",
        songs_logged: pair.songs,
      };
    }),
    active_shoe_id: current?.id ?? null,
    lifetime_songs: songs,
    lifetime_steps: songs * stepsPerSong,
  };
}

/** A new pair is sent as JSON or, with a photo, as a form. */
async function sentPair(c: Call) {
  const isForm = c.req.header("content-type")?.startsWith("multipart/");
  const fields: Record<string, unknown> = isForm
    ? Object.fromEntries(await c.req.formData())
    : await c.req.json<Partial<NewShoe>>();
  // Makes both formats alike: a number 1 in JSON and "1" in a form both become "1", and missing or
  // null fields become empty text. For set_current, a JSON true becomes "true" and doesn't count
  // as set.
  const text = (name: string) => String(fields[name] ?? "").trim();
  return {
    make: text("make"),
    model: text("model"),
    colorway: text("colorway"),
    catalogId: text("catalog_id"),
    isCurrent: text("set_current") === "1",
    photo: fields.photo instanceof Blob ? fields.photo : undefined,
  };
}

/** The shoe catalogue, statistics and everybody's pairs. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/piugame/shoes/catalog", (c) => {
    caller(c);
    const { q = "", page = "1", limit = "20" } = c.req.query();
    // Every word must occur somewhere in the name, in any order and also inside longer words. An
    // empty search gives one empty word, which every name includes, so the whole catalogue is
    // found.
    const words = q.toLowerCase().split(/\s+/);
    const { catalog, pairs } = shoesOf(world());
    const found = catalog
      .filter(({ make, model, colorway }) => {
        const name = `${make} ${model} ${colorway}`.toLowerCase();
        return words.every((word) => name.includes(word));
      })
      .map(({ id, catalogId, make, model, colorway, image }) => ({
        id,
        catalog_id: catalogId,
        make,
        model,
        colorway,
        image_data: image,
        usage_count: pairs.filter((pair) => pair.catalogId === catalogId).length,
      }))
      .sort((a, b) => b.usage_count - a.usage_count);
    // Page 2 with a limit of 20 starts at index 20. Sorting by use comes before the cut, so the
    // most used shoes are on the first page.
    const start = (Number(page) - 1) * Number(limit);
    return c.json({
      results: found.slice(start, start + Number(limit)) satisfies ShoeCatalogEntry[],
    });
  });

  app.post("/api/piugame/shoes", async (c) => {
    const owner = caller(c);
    // What is left in typed is just make, model and colorway.
    const { catalogId, isCurrent, photo, ...typed } = await sentPair(c);
    const { catalog, add } = shoesOf(world());
    const chosen = catalog.find((shoe) => String(shoe.catalogId) === catalogId);
    // An id that was sent must exist; typed names don't stand in for a wrong one.
    if (catalogId && !chosen) return refuse(404, "The catalogue has no such shoe");
    if (!chosen && !(typed.make && typed.model)) {
      return refuse(400, "A pair needs a make and a model");
    }
    if (photo && !photo.type.startsWith("image/")) return refuse(400, "That is not a picture");
    // Reached only after all checks, so a refused request keeps no file. The player's own photo
    // goes before the catalogue's picture.
    const image = photo ? keepFile(world(), photo) : chosen?.image;
    // With a catalogue shoe its entry is used and the typed names are ignored.
    add(owner, { ...(chosen ?? typed), image }, isCurrent);
    return c.json({ cabinet: cabinetOf(world(), owner) }, 201);
  });

  // Somebody else's pair and one that doesn't exist get the same answer. The three routes below
  // call this before they change anything.
  const ownPair = (c: Call) => {
    const owner = caller(c);
    const pair = shoesOf(world()).pairs.find(({ id }) => String(id) === c.req.param("id"));
    return pair?.owner === owner ? pair : refuse(404, "You have no such pair");
  };

  app.post("/api/piugame/shoes/:id/wear", (c) => {
    const pair = ownPair(c);
    shoesOf(world()).wear(pair);
    // Answers with the cabinet itself, whereas adding, retiring and deleting wrap it in a cabinet
    // field. Clients have to read the two differently.
    return c.json(cabinetOf(world(), pair.owner));
  });

  app.post("/api/piugame/shoes/:id/retire", (c) => {
    const pair = ownPair(c);
    shoesOf(world()).retire(pair);
    return c.json({ cabinet: cabinetOf(world(), pair.owner) });
  });

  app.delete("/api/piugame/shoes/:id", (c) => {
    const pair = ownPair(c);
    shoesOf(world()).remove(pair);
    // The pair was fetched before its removal, so its owner can still be read here.
    return c.json({ cabinet: cabinetOf(world(), pair.owner) });
  });

  app.get("/api/piugame/shoes/stats/top", (c) => {
    caller(c);
    const models = rankedModels(world());
    const { pairs } = shoesOf(world());
    // The summary covers all models and pairs, and only the results are cut to the limit, 20 by
    // default.
    return c.json({
      summary: {
        total_models: models.length,
        players_with_shoes: count(pairs.map(({ owner }) => owner)),
        total_shoe_entries: pairs.length,
      },
      results: models.slice(0, Number(c.req.query("limit") ?? 20)),
    } satisfies ShoeStats);
  });

  app.get("/api/piugame/shoes/stats/top/:id/users", (c) => {
    caller(c);
    const id = Number(c.req.param("id"));
    // The id is the key of the grouping by model, the same that the ranking tells as a model's id.
    const pairs = shoesOf(world()).byModel().get(id) ?? refuse(404, "Nobody wears this shoe");
    // Pairs are grouped by owner, so a player with several pairs of this model appears once with
    // all of them.
    return c.json({
      shoe: asModel(world(), id, pairs),
      users: [...Map.groupBy(pairs, ({ owner }) => owner)].map(([owner, own]) =>
        asUser(world(), owner, own),
      ),
    } satisfies ShoeUsers);
  });

  app.get("/api/piugame/shoes/:user", (c) => {
    // Shows the cabinet of the asked player, who need not be the caller.
    const owner = askedPlayer(c, world());
    return c.json(cabinetOf(world(), owner));
  });
};
