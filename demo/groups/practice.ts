/*
 * Tracks a player's practice for the tournaments of an event: a summary, a board, and marks with a
 * target, a switch and photos per chart. Writes first check that the chart is on a tournament's
 * song list, then change the caller's marks in place. The summary and the board are worked out for
 * the caller on request.
 */
import type { Practice } from "@/api/groups/b1gOne";
import type { B1gOnePhoto, B1gOneProgress } from "@/api/records/practice";
import { type Call, caller, type Endpoints, refuse } from "../call.ts";
import { keepFile } from "../world/files.ts";
import { practiceBoard } from "../world/practiceBoard.ts";
import { chartsOf, practiceEventOf } from "../world/practiceEvent.ts";
import { practiceMarksOf } from "../world/practiceMarks.ts";
import { serverTime } from "../world/time.ts";

const mostPhotos = 6;

/** Practice for a speed tournament. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/v1a-voz/summary", (c) => {
    const player = caller(c);
    const { event, tournaments } = practiceEventOf(world());
    return c.json({
      event,
      tournaments: tournaments.map(({ key, name }) => {
        // Only these two counts are passed on from the board's summary.
        const { charts, played } = practiceBoard(world(), player, key).distinct_summary;
        return { key, name, summary: { charts, played } };
      }),
    } satisfies B1gOneProgress);
  });

  app.get("/api/v1a-voz/board", (c) =>
    c.json(practiceBoard(world(), caller(c), c.req.query("tournament"))),
  );

  const listed = () => practiceEventOf(world()).tournaments.flatMap(chartsOf);
  // Returns the caller's own marks, which the routes below change directly. Charts outside the
  // tournaments are refused before any marks are looked up.
  const marksOn = (c: Call, chartKey: unknown) => {
    const chart = listed().find(({ key }) => key === chartKey);
    return chart
      ? practiceMarksOf(world()).of(caller(c), chart.key)
      : refuse(404, "That chart isn't on the song list");
  };

  app.put("/api/v1a-voz/practice", async (c) => {
    const { chart_key, ...change } = await c.req.json<Practice>();
    const marks = marksOn(c, chart_key);
    // One request changes one thing: if hj is present, a target sent along is ignored. Only the
    // number 1 switches hj on, and any other value switches it off.
    if ("hj" in change) marks.hj = change.hj === 1;
    else if (Number.isInteger(change.target_score)) marks.target = change.target_score;
    else return refuse(400, "A target is a whole number");
    return c.json({ ok: true });
  });

  app.post("/api/v1a-voz/photos", async (c) => {
    const form = await c.req.formData();
    const file = form.get("photo");
    const { photos } = marksOn(c, form.get("chart_key"));
    if (!(file instanceof Blob) || !file.type.startsWith("image/")) {
      return refuse(400, "That is not a picture");
    }
    // Both checks come before the file is kept, so a refused picture is not stored. With 5 photos
    // a sixth is accepted, and with 6 the next gets a 409.
    if (photos.length >= mostPhotos) return refuse(409, `Up to ${mostPhotos} photos per chart`);
    const url = keepFile(world(), file);
    const photo: B1gOnePhoto = {
      id: practiceMarksOf(world()).nextPhoto(),
      url,
      thumb_url: url,
      created_at: serverTime(Date.now()),
    };
    photos.push(photo);
    return c.json({ photo }, 201);
  });

  app.delete("/api/v1a-voz/photos/:id", (c) => {
    const player = caller(c);
    const isAsked = ({ id }: B1gOnePhoto) => String(id) === c.req.param("id");
    // Only the caller's marks are searched, so the id of somebody else's photo ends in the 404
    // below.
    for (const { key } of listed()) {
      const { photos } = practiceMarksOf(world()).of(player, key);
      const place = photos.findIndex(isAsked);
      // The guard is needed because splice counts -1 from the end and would remove the last photo
      // of a chart that doesn't have the asked one.
      const [photo] = place < 0 ? [] : photos.splice(place, 1);
      if (photo) return c.json({ id: photo.id, chart_key: key });
    }
    return refuse(404, "You have no such photo");
  });
};
