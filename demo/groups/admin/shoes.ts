/*
 * Lets administrators search and edit the catalogue of shoes. Two rules hold over the whole list:
 * no two shoes share make, model and colourway, and each model has exactly one colourway on
 * display. sentShoe guards the first before anything is stored, and display restores the second,
 * so it has to run after every change to the list.
 */
import type { AdminShoe, AdminShoes } from "@/api/records/adminShoes";
import { administrator, type Call, type Endpoints, refuse } from "../../call.ts";
import { fieldsIn, pictureIn } from "../../world/files.ts";
import { withId } from "../../world/ids.ts";
import { pageOf } from "../../world/paging.ts";
import { type CatalogShoe, modelKey, shoesOf } from "../../world/shoes.ts";

/**
 * Serves as the text to search, the order to sort by and the test for doubles, so case makes no
 * difference in any of them.
 */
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
  // Checks the caller as well, so a route that gets its shoes through this or through asked needs
  // no check of its own.
  const catalogOf = (c: Call) => {
    administrator(c);
    return shoesOf(world()).catalog;
  };
  const asked = (c: Call) =>
    withId(catalogOf(c), c.req.param("id")) ?? refuse(404, "The catalogue has no such shoe");

  /** Of each model one colourway is shown: the chosen one, or else the one that was. */
  const display = (chosen?: CatalogShoe) => {
    // Without a choice, a model keeps the colourway it showed; if that one has gone, its first in
    // the catalogue takes over.
    for (const model of Map.groupBy(shoesOf(world()).catalog, modelKey).values()) {
      const shown =
        model.find((shoe) => shoe === chosen) ?? model.find(({ isDisplay }) => isDisplay);
      for (const shoe of model) shoe.isDisplay = shoe === (shown ?? model[0]);
    }
  };

  // Later spreads win: blanks, then the known shoe, then what the form sent. Nothing is stored
  // here, so a refusal leaves the catalogue as it was.
  const sentShoe = async (c: Call, known?: CatalogShoe) => {
    const form = await c.req.formData();
    const shoe = {
      make: "",
      model: "",
      colorway: "",
      image: "",
      ...known,
      ...fieldsIn(form, ["make", "model", "colorway"], String),
      ...pictureIn(world(), form, "photo"),
    };
    if (!shoe.make || !shoe.model) return refuse(400, "A shoe needs a make and a model");
    // The known shoe is skipped, or saving it under an unchanged name would count as a double of
    // itself.
    const isDouble = catalogOf(c).some((each) => each !== known && nameOf(each) === nameOf(shoe));
    return isDouble ? refuse(409, "The catalogue already has this shoe") : shoe;
  };

  app.get(path, (c) => {
    const { q = "", ...asked } = c.req.query();
    const words = q.toLowerCase().split(/\s+/);
    // Every word must occur, in any order: "red swift" finds "Swift Two Red". The filter makes a
    // new array, so sorting leaves the catalogue's own order alone.
    const found = catalogOf(c)
      .filter((shoe) => words.every((word) => nameOf(shoe).includes(word)))
      .sort((a, b) => nameOf(a).localeCompare(nameOf(b)));
    const { rows, ...counts } = pageOf(found, asked);
    return c.json({ ...counts, results: rows.map(asEntry) } satisfies AdminShoes);
  });

  app.post(path, async (c) => {
    const { nextId, nextCatalogId } = shoesOf(world());
    const catalog = catalogOf(c);
    const sent = await sentShoe(c);
    // Starts hidden; display then shows it if it is the first of its model.
    const shoe = { id: nextId(), catalogId: nextCatalogId(), ...sent, isDisplay: false };
    catalog.push(shoe);
    display();
    return c.json(asEntry(shoe), 201);
  });

  app.put(`${path}/:id`, async (c) => {
    const shoe = asked(c);
    Object.assign(shoe, await sentShoe(c, shoe));
    // A new make or model can move the shoe to another group, leaving one group with none on
    // display and the other with two.
    display();
    // Pairs hold their own copy of the picture, which would otherwise stay the old one.
    for (const pair of shoesOf(world()).pairs) {
      if (pair.catalogId === shoe.catalogId) pair.image = shoe.image;
    }
    return c.json(asEntry(shoe));
  });

  app.delete(`${path}/:id`, (c) => {
    const catalog = catalogOf(c);
    catalog.splice(catalog.indexOf(asked(c)), 1);
    display();
    return c.json({ ok: true });
  });

  app.post(`${path}/:id/display`, (c) => {
    display(asked(c));
    return c.json({ ok: true });
  });
};
