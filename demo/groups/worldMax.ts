/*
 * Answers the requests about a map of places with arcade machines. What is sent passes through
 * readPlace or checkSetup before it reaches the store behind mapVenuesOf, and what is stored goes
 * out through asListed for lists and asDetail for one place. Each handler first calls caller or
 * administrator: signed-in players read, add places, report and send photos, while changes to a
 * place or its machines are for administrators. The handlers call world() anew for each request
 * instead of keeping its result.
 */
import type { MachineSetup, NewVenue } from "@/api/groups/worldMax";
import type {
  WorldMaxCatalog,
  WorldMaxInstallation,
  WorldMaxPlace,
  WorldMaxVenue,
  WorldMaxVenueDetail,
  WorldMaxVenues,
} from "@/api/records/worldMax";
import { mostDegrees, placeTexts } from "@/features/worldMax/editor/editor";
import { administrator, type Call, caller, type Endpoints, refuse } from "../call.ts";
import { addComments } from "../talk.ts";
import { bylineOf } from "../world/accounts.ts";
import { commentsOf, type StoredComment } from "../world/comments.ts";
import { keepFile } from "../world/files.ts";
import { pass } from "../world/pace.ts";
import { serverTime } from "../world/time.ts";
import type { World } from "../world/world.ts";
import { cabinets, versions } from "../world/worldMax/catalogue.ts";
import type { Place } from "../world/worldMax/made.ts";
import { searchOpenMap } from "../world/worldMax/openMap.ts";
import { type MapVenue, mapVenuesOf, topicOf } from "../world/worldMax/venues.ts";

/** The fields that were sent. */
function readPlace(sent: Partial<Place>) {
  // Only names found in placeTexts or mostDegrees are copied, so other fields of the body go no
  // further. A field that wasn't sent stays absent, which lets the result be laid over a stored
  // place without blanking anything.
  const place: Partial<Place> = {};
  for (const name of placeTexts) if (name in sent) place[name] = String(sent[name] ?? "").trim();
  // This catches a name that was sent blank. A missing name passes, as a change needn't repeat it,
  // and the handler for new places checks for that itself.
  if (place.name === "") return refuse(400, "A place needs a name");
  for (const [name, most] of mostDegrees) {
    if (!(name in sent)) continue;
    const degrees = sent[name];
    // The comparison is negated so that NaN fails too. With a limit of 90, both −90 and 90 pass
    // and 90.5 is refused. Numbers sent as text are refused, not converted.
    if (typeof degrees !== "number" || !(Math.abs(degrees) <= most)) {
      return refuse(400, `A ${name} lies between −${most} and ${most}`);
    }
    place[name] = degrees;
  }
  return place;
}

/**
 * Takes a complete setup, whether new or merged from a stored one and its changes, and gives back
 * the same object so that it can stand inside an expression. Callers use the result without a
 * check, so they rely on refuse not returning.
 */
function checkSetup(setup: MachineSetup) {
  if (!versions.some(({ code }) => code === setup.game_version_code)) {
    return refuse(400, "The catalogue has no such game version");
  }
  if (!cabinets.some(({ code }) => code === setup.cabinet_code)) {
    return refuse(400, "The catalogue has no such cabinet");
  }
  // isInteger also turns down text such as "3", fractions and a missing quantity.
  if (!Number.isInteger(setup.quantity) || setup.quantity < 1 || setup.quantity > 50) {
    return refuse(400, "A setup has 1 to 50 machines");
  }
  return setup;
}

/**
 * The sent fields are spread last and so win over the defaults. A body without a quantity or
 * status becomes one active machine, and the check sees the merged setup.
 */
const newSetup = (sent: Partial<MachineSetup>) =>
  checkSetup({
    game_version_code: "",
    cabinet_code: "",
    status: "active",
    quantity: 1,
    price_per_credit: "",
    notes: "",
    ...sent,
  });

/**
 * Stored setups hold codes only, and the names are looked up for each answer. A code that isn't in
 * the catalogue leaves the version's name and year undefined and the cabinet's name empty.
 */
const asInstallation = (setup: MapVenue["installations"][number]): WorldMaxInstallation => {
  const version = versions.find(({ code }) => code === setup.game_version_code);
  return {
    ...setup,
    game_version_name: version?.name,
    game_version_release_year: version?.release_year,
    cabinet_name: cabinets.find(({ code }) => code === setup.cabinet_code)?.name ?? "",
  };
};

/**
 * Counts the latest report of each user, since the map of reports holds one entry for each. Two
 * confirmations and one closure give confirmed 2, needs_update 0 and closed 1.
 */
function reportsOn({ reports }: MapVenue) {
  const all = [...reports.values()];
  const count = (kind: string) => all.filter(({ status }) => status === kind).length;
  // Only confirmations set the time of the last check. The length is tested below because Math.max
  // of nothing is −Infinity, which is no time.
  const confirmations = all.filter(({ status }) => status === "confirmed").map(({ at }) => at);
  return {
    confirmed: count("confirmed"),
    needs_update: count("needs_update"),
    closed: count("closed"),
    last_verified_at: confirmations.length ? serverTime(Math.max(...confirmations)) : null,
  };
}

/**
 * The count adds up machines, not setups, and leaves out removed ones: setups of 2 active and 3
 * removed machines count as 2. The list of installations still has both, with their status.
 */
function asListed(venue: MapVenue): WorldMaxVenue {
  const { name, address, city, country, latitude, longitude } = venue.place;
  const { closed, needs_update, last_verified_at } = reportsOn(venue);
  return {
    id: venue.id,
    name,
    address,
    city,
    country,
    latitude,
    longitude,
    installation_count: venue.installations
      .filter(({ status }) => status !== "removed")
      .reduce((sum, { quantity }) => sum + quantity, 0),
    installations: venue.installations.map(asInstallation),
    closed_count: closed,
    needs_update_count: needs_update,
    last_verified_at,
  };
}

const asPlace = ({ id, place, addedBy }: MapVenue): WorldMaxPlace => ({
  ...place,
  id,
  added_by_user_id: addedBy?.id ?? null,
  added_by_username: addedBy?.username ?? "",
  added_by_avatar: addedBy?.avatar ?? null,
});

const asComment = ({ id, author, at, content }: StoredComment) => ({
  id,
  ...bylineOf(author),
  created_at: serverTime(at),
  content,
});

/** Photos have full addresses, so they need the service's own. */
function asDetail(world: World, venue: MapVenue, service: string): WorldMaxVenueDetail {
  // Comments at the top level are turned round while their replies keep the stored order. Replies
  // are matched by the identity of the parent object, so the stored comments must not be copied
  // before this. filter makes a new array, which makes reverse harmless here; the photos are the
  // venue's own array and need toReversed.
  const talk = commentsOf(world).on(topicOf(venue, world));
  return {
    venue: asPlace(venue),
    installations: venue.installations.map(asInstallation),
    photos: venue.photos.toReversed().map(({ id, image, caption, author }) => ({
      id,
      image_data: new URL(image, service).href,
      caption,
      username: author.username,
    })),
    comments: talk
      .filter(({ parent }) => !parent)
      .reverse()
      .map((comment) => ({
        ...asComment(comment),
        replies: talk.filter(({ parent }) => parent === comment).map(asComment),
      })),
    verification_summary: reportsOn(venue),
  };
}

/** West, south, east and north. An area over the 180° meridian has its west to the east of its east. */
function inArea(area: string) {
  // For "170,-10,-170,10" the west is greater than the east, so one side is enough: longitudes 175
  // and −175 are inside, 0 is not. Parts left off the end count as 0.
  const [west = 0, south = 0, east = 0, north = 0] = area.split(",").map(Number);
  return ({ place: { latitude, longitude } }: MapVenue) =>
    latitude >= south &&
    latitude <= north &&
    (west <= east
      ? longitude >= west && longitude <= east
      : longitude >= west || longitude <= east);
}

const mostListed = 200;

/** The players' world map of arcades. */
export const endpoints: Endpoints = (app, world) => {
  // Ids are compared as text, because a path parameter is a string. Handlers call this before they
  // change anything, so an unknown id ends the request with nothing written.
  const askedVenue = (c: Call) =>
    mapVenuesOf(world()).all.find(({ id }) => String(id) === c.req.param("id")) ??
    refuse(404, "This place isn’t on the map any more");

  // Handlers that change a venue call this last, so the answer shows the new state. The request's
  // own address serves as the base for the photos.
  const detail = (c: Call, venue: MapVenue) => c.json(asDetail(world(), venue, c.req.url));

  app.get("/api/world-max/meta", (c) => {
    caller(c);
    return c.json({ game_versions: versions, cabinets } satisfies WorldMaxCatalog);
  });

  app.get("/api/world-max/venues", (c) => {
    caller(c);
    const { q = "", game, cabinet, bbox } = c.req.query();
    const text = q.toLowerCase();
    const isInside = bbox ? inArea(bbox) : () => true;
    // The text may be in the name, city or country, in upper or lower case. Game and cabinet are
    // tested apart, so two different setups of one place can satisfy them.
    const found = mapVenuesOf(world()).all.filter(
      (venue) =>
        [venue.place.name, venue.place.city, venue.place.country].some((name) =>
          name.toLowerCase().includes(text),
        ) &&
        (!game || venue.installations.some((setup) => setup.game_version_code === game)) &&
        (!cabinet || venue.installations.some((setup) => setup.cabinet_code === cabinet)) &&
        isInside(venue),
    );
    // filter has made a new array, so reversing it in place leaves the map's order alone. With 201
    // matches 200 are sent and truncated is true; with exactly 200 it is false.
    return c.json({
      venues: found.reverse().slice(0, mostListed).map(asListed),
      pagination: { truncated: found.length > mostListed },
    } satisfies WorldMaxVenues);
  });

  app.get("/api/world-max/place-search", async (c) => {
    caller(c);
    const text = c.req.query("q") ?? "";
    await pass(1_000);
    // A text to try a failure with.
    if (text.toLowerCase() === "offline") {
      return c.json({ error: "The open map doesn’t answer right now" }, 502);
    }
    return c.json({ candidates: searchOpenMap(text) });
  });

  app.post("/api/world-max/venues", async (c) => {
    const author = caller(c);
    const sent = await c.req.json<Partial<NewVenue>>();
    const { name, latitude, longitude, ...rest } = readPlace(sent);
    if (!name) return refuse(400, "A place needs a name");
    // Compared with undefined, because 0 is a valid latitude and longitude.
    if (latitude === undefined || longitude === undefined)
      return refuse(400, "Place the pin first");
    const setups = (sent.installations ?? []).map(newSetup);
    if (!setups.length) return refuse(400, "A place needs at least one machine");
    // Gives each text that wasn't sent an empty value, as the search calls toLowerCase on name,
    // city and country. The cast below holds only as long as placeTexts names all texts of a
    // place.
    const blank = Object.fromEntries(placeTexts.map((text) => [text, ""]));
    const place = { ...blank, ...rest, name, latitude, longitude } as Place;
    const venue = mapVenuesOf(world()).add(place, setups, author);
    return c.json({ venue: asPlace(venue) }, 201);
  });

  app.get("/api/world-max/venues/:id", (c) => {
    caller(c);
    return detail(c, askedVenue(c));
  });

  app.patch("/api/world-max/venues/:id", async (c) => {
    administrator(c);
    const venue = askedVenue(c);
    // readPlace runs before Object.assign starts, so a refused field leaves the whole place as it
    // was.
    Object.assign(venue.place, readPlace(await c.req.json<Partial<Place>>()));
    return detail(c, venue);
  });

  app.post("/api/world-max/venues/:id/installations", async (c) => {
    administrator(c);
    const venue = askedVenue(c);
    mapVenuesOf(world()).addSetup(venue, newSetup(await c.req.json<Partial<MachineSetup>>()));
    return detail(c, venue);
  });

  app.patch("/api/world-max/venues/:id/installations/:installation", async (c) => {
    administrator(c);
    const venue = askedVenue(c);
    const setup =
      venue.installations.find(({ id }) => String(id) === c.req.param("installation")) ??
      refuse(404, "This place has no such machine");
    // The changes are merged into a fresh object and checked there. A quantity of 0 is refused
    // before the stored setup is touched, and a changed code is checked along with the unchanged
    // fields.
    Object.assign(setup, checkSetup({ ...setup, ...(await c.req.json<Partial<MachineSetup>>()) }));
    return detail(c, venue);
  });

  app.post("/api/world-max/venues/:id/verify", async (c) => {
    const user = caller(c);
    const venue = askedVenue(c);
    const { status } = await c.req.json<{ status: "confirmed" | "needs_update" | "closed" }>();
    if (!["confirmed", "needs_update", "closed"].includes(status)) {
      return refuse(400, "No such report");
    }
    // The user is the key, so a second report replaces that user's first one and its time instead
    // of counting twice.
    venue.reports.set(user, { status, at: Date.now() });
    return c.json({ verification_summary: reportsOn(venue) });
  });

  app.post("/api/world-max/venues/:id/photos", async (c) => {
    const author = caller(c);
    const venue = askedVenue(c);
    const form = await c.req.formData();
    const photo = form.get("photo");
    // A form field can be missing or plain text, and instanceof rules out both before the type is
    // read.
    if (!(photo instanceof Blob && photo.type.startsWith("image/"))) {
      return refuse(400, "That is not a picture");
    }
    await pass(1_500);
    const caption = String(form.get("caption") ?? "").trim();
    mapVenuesOf(world()).addPhoto(venue, { author, image: keepFile(world(), photo), caption });
    return c.json({ ok: true }, 201);
  });

  // The topic is found through askedVenue on each call, so comments on an unknown place end in the
  // same 404.
  addComments(app, world, "/api/world-max/venues", (c) => topicOf(askedVenue(c), world()));
};
