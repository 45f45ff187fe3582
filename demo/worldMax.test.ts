/*
 * Tests the world map through requests to one service. The first test relies on the made-up
 * venues, so changes to the cities or special venues can break it; the second adds a venue of its
 * own, writes about it and reads everything back. The service is reset before each test, and
 * `list`, `names` and `detail` ask as `mina`.
 */
import type { WorldMaxVenueDetail, WorldMaxVenues } from "@/api/records/worldMax";
import { createAsk } from "./ask";
import { createService } from "./service";
import { pace } from "./world/pace";

const service = createService();
const ask = createAsk(service);
const root = "/api/world-max/venues";

beforeEach(() => {
  service.reset();
  pace.factor = 0;
});

const list = async (query = "") => (await ask<WorldMaxVenues>(`${root}${query}`, "mina")).answer;
const names = async (query: string) => ((await list(query)).venues ?? []).map(({ name }) => name);
const detail = async (id: unknown) =>
  (await ask<WorldMaxVenueDetail>(`${root}/${id}`, "mina")).answer;

test("venues are found by text, version and area, also across the 180° meridian", async () => {
  const { venues = [], pagination } = await list();
  // The made-up map has 260 venues, so the answer stops at 200 and has to say that it was cut.
  expect(venues).toHaveLength(200);
  expect(pagination?.truncated).toBe(true);
  expect(await names("?q=neon%20PIER")).toEqual(["Neon Pier"]);
  // Busan is the city, not part of the name, so the search has to look there as well.
  expect(await names("?q=busan&game=xx-20th-anniversary-edition")).toContain("Neon Pier");
  const { venues: shut } = await list("?q=shuttered");
  // Both of its machines are removed: they are still listed, but no longer counted.
  expect(shut).toMatchObject([{ installation_count: 0, installations: [{}, {}] }]);
  // West, south, east, north. The west edge, 170, is greater than the east one, -170, so the box
  // runs across the meridian. Fiji is on its positive side, Tonga and Samoa are on the negative
  // one.
  const pacific = (await list("?bbox=170,-25,-170,-10")).venues ?? [];
  expect(pacific.filter(({ longitude }) => longitude > 0).length).toBeGreaterThan(3);
  expect(pacific.filter(({ longitude }) => longitude < 0).length).toBeGreaterThan(3);
});

test("a new venue is on the map, and what is written about it stays", async () => {
  const place = { name: "Corner Arcade", city: "Suva", latitude: -18.1, longitude: 178.4 };
  const setup = { game_version_code: "phoenix-2", cabinet_code: "LX", quantity: 2 };
  const body = { ...place, installations: [setup] };
  const { answer } = await ask<{ venue: { id: number } }>(root, "mina", "POST", body);
  const { id } = answer.venue;
  // All three filters have to match at once. The new venue is inside the box, as 178.4 is beyond
  // 170 and -18.1 is between -25 and -10.
  expect(await names("?q=suva&game=phoenix-2&bbox=170,-25,-170,-10")).toContain("Corner Arcade");

  await ask(`${root}/${id}/verify`, "mina", "POST", { status: "closed" });
  // The second report of the same player replaces the first, so the summary below has one
  // confirmation and nothing under closed.
  await ask(`${root}/${id}/verify`, "mina", "POST", { status: "confirmed" });
  await ask(`${root}/${id}/comments`, "theo.pads", "POST", { content: "Both work." });
  const form = new FormData();
  form.append("photo", new Blob(["…"], { type: "image/png" }));
  await ask(`${root}/${id}/photos`, "mina", "POST", form);
  expect(await detail(id)).toMatchObject({
    venue: { added_by_username: "mina" },
    installations: [{ game_version_name: "Phoenix 2", quantity: 2 }],
    photos: [{ image_data: expect.stringMatching(/^http.*\/api\/files\//) }],
    comments: [{ content: "Both work.", replies: [] }],
    verification_summary: { confirmed: 1, closed: 0 },
  });

  // Having added the venue isn't enough to edit it: `mina` is refused, `admin` isn't.
  expect((await ask(`${root}/${id}`, "mina", "PATCH", { city: "Nadi" })).status).toBe(403);
  const edited = await ask(`${root}/${id}`, "admin", "PATCH", { city: "Nadi" });
  // Only the city was sent, so the name has to survive the edit.
  expect(edited.answer).toMatchObject({ venue: { name: "Corner Arcade", city: "Nadi" } });
  expect((await ask(`${root}/1`, "mina")).status).toBe(404);
});
