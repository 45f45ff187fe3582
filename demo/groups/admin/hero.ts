/*
 * Lets administrators list, add, change and remove slides, all in the one list that slidesOf keeps
 * for the world. A form is first read into a partial slide, which is then laid over defaults for a
 * new slide, or over the existing one for a change.
 */
import type { HeroSlide } from "@/api/records/announcements";
import { administrator, type Call, type Endpoints, refuse } from "../../call.ts";
import { announcementIds, slidesFor, slidesOf } from "../../world/announcements.ts";
import { fieldsIn, pictureIn } from "../../world/files.ts";
import { withId } from "../../world/ids.ts";
import type { World } from "../../world/world.ts";

async function readSlide(c: Call, world: World) {
  const form = await c.req.formData();
  const slide: Partial<HeroSlide> = {
    ...fieldsIn(form, ["title", "subtitle", "link", "cta_label"], String),
    ...fieldsIn(form, ["sort_order"], Number),
    ...fieldsIn(form, ["active"], (flag) => (flag === "1" ? 1 : 0)),
    ...pictureIn(world, form),
  };
  // A new picture blanks the mobile one, so that a change can't leave the old slide's mobile
  // picture beside it.
  if (slide.image) slide.image_mobile = "";
  // Undefined passes, so a change may leave the title out.
  if (slide.title === "") refuse(400, "A slide needs a title");
  return slide;
}

/** The slides of the home page, with those that it doesn't show. */
export const endpoints: Endpoints = (app, world) => {
  const find = (id?: string) => withId(slidesOf(world()), id) ?? refuse(404, "It is gone");

  app.get("/api/hero/all", (c) => {
    administrator(c);
    return c.json(slidesFor(world(), c.req.url));
  });

  app.post("/api/hero", async (c) => {
    administrator(c);
    const id = announcementIds(world()).next();
    const slide = { active: 1 as const, ...(await readSlide(c, world())), id };
    slidesOf(world()).push(slide);
    return c.json(slide, 201);
  });

  app.put("/api/hero/:id", async (c) => {
    administrator(c);
    return c.json(Object.assign(find(c.req.param("id")), await readSlide(c, world())));
  });

  app.delete("/api/hero/:id", (c) => {
    administrator(c);
    const all = slidesOf(world());
    // find refuses an unknown id first; an index of -1 would make splice remove the last slide.
    all.splice(all.indexOf(find(c.req.param("id"))), 1);
    return c.json({ success: true });
  });
};
