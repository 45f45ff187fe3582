import type { AdminShoe, AdminShoes } from "@/api/records/adminShoes";
import { administrator, type Call, type Endpoints, refuse } from "../../call.ts";
import { keepFile } from "../../world/files.ts";
import { type CatalogShoe, modelKey, shoesOf } from "../../world/shoes.ts";

const nameOf = ({ make, model, colorway }: Pick<CatalogShoe, "make" | "model" | "colorway">) =>
  `${make} ${model} ${colorway}`.toLowerCase();

const asEntry = ({ id, make, model, colorway, image, isDisplay }: CatalogShoe): AdminShoe => ({
  id,
  make,
  model,
  colorway,
  image_data: image,
  is_model_display: isDisplay,
});

/** The catalogue from which players take their pairs, for those who keep it. */
export const endpoints: Endpoints = (app, world) => {
  const path = "/api/piugame/shoes/catalog/admin";
  const catalogOf = (c: Call) => {
    administrator(c);
    return shoesOf(world()).catalog;
  };
  const asked = (c: Call) =>
    catalogOf(c).find(({ id }) => String(id) === c.req.param("id")) ??
    refuse(404, "The catalogue has no such shoe");

  const display = (shoe: CatalogShoe | undefined) => {
    if (!shoe) return;
    for (const each of shoesOf(world()).catalog) {
      if (modelKey(each) === modelKey(shoe)) each.isDisplay = each === shoe;
    }
  };

  /** What a form changes. Without a photo the old one stays. */
  const sentShoe = async (c: Call, known?: CatalogShoe) => {
    const form = await c.req.formData();
    const text = (name: string) => String(form.get(name) ?? "").trim();
    const photo = form.get("photo");
    const shoe = { make: text("make"), model: text("model"), colorway: text("colorway") };
    if (!shoe.make || !shoe.model) return refuse(400, "A shoe needs a make and a model");
    const isKnown = catalogOf(c).some((each) => each !== known && nameOf(each) === nameOf(shoe));
    if (isKnown) return refuse(409, "The catalogue already has this shoe");
    return { ...shoe, ...(photo instanceof Blob && { image: keepFile(world(), photo) }) };
  };

  app.get(path, (c) => {
    const { q = "", page = "1", limit = "12" } = c.req.query();
    const words = q.toLowerCase().split(/\s+/);
    const found = catalogOf(c)
      .filter((shoe) => words.every((word) => nameOf(shoe).includes(word)))
      .sort((a, b) => nameOf(a).localeCompare(nameOf(b)));
    const [size, start] = [Number(limit), (Number(page) - 1) * Number(limit)];
    return c.json({
      results: found.slice(start, start + size).map(asEntry),
      total: found.length,
      total_pages: Math.ceil(found.length / size),
    } satisfies AdminShoes);
  });

  app.post(path, async (c) => {
    const { nextId, nextCatalogId } = shoesOf(world());
    const catalog = catalogOf(c);
    const sent = { image: "", ...(await sentShoe(c)) };
    const isDisplay = !catalog.some((each) => modelKey(each) === modelKey(sent));
    const shoe = { id: nextId(), catalogId: nextCatalogId(), ...sent, isDisplay };
    catalog.push(shoe);
    return c.json(asEntry(shoe), 201);
  });

  app.put(`${path}/:id`, async (c) => {
    const shoe = asked(c);
    Object.assign(shoe, await sentShoe(c, shoe));
    for (const pair of shoesOf(world()).pairs) {
      if (pair.catalogId === shoe.catalogId) pair.image = shoe.image;
    }
    return c.json(asEntry(shoe));
  });

  app.delete(`${path}/:id`, (c) => {
    const [catalog, shoe] = [catalogOf(c), asked(c)];
    catalog.splice(catalog.indexOf(shoe), 1);
    if (shoe.isDisplay) display(catalog.find((each) => modelKey(each) === modelKey(shoe)));
    return c.json({ ok: true });
  });

  app.post(`${path}/:id/display`, (c) => {
    display(asked(c));
    return c.json({ ok: true });
  });
};
