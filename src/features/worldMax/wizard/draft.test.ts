/*
 * Checks how one venue draft becomes the next, and what is sent in the end. The drafts are made
 * with the functions under test, starting from emptyVenue, so a test also shows the order of calls
 * that leads to a state. These functions return new drafts and leave the given one alone, which is
 * why found can be shared between the tests.
 */
import {
  beginManualEntry,
  changeInstallation,
  choosePlace,
  coordinateText,
  emptyVenue,
  installationsToPublish,
  movePin,
  moveToPhone,
  newVenue,
  removeSavedInstallation,
  saveCurrentInstallation,
  type VenueDraft,
} from "./draft";

/**
 * It has no address, so that display_name has to stand in. At latitude 60 a degree east is half as
 * long as one north, since the cosine is 0.5.
 */
const arcade = {
  provider: "openmap",
  provider_place_id: 7,
  provider_token: { key: 1 },
  name: "Starlight Arcade",
  display_name: "Starlight Arcade, Oslo",
  city: "Oslo",
  country: "Norway",
  country_code: "no",
  latitude: 60,
  longitude: 10,
};
const found = choosePlace(emptyVenue, arcade);
/**
 * The same length in metres that metresBetween reckons with, so 249 / degree is 249 m to the
 * north.
 */
const degree = 111_320;

test("the pin may move by 250 m before the venue is another place", () => {
  // True while the draft is still linked to the open-map place after the move.
  const moved = (latitude: number, longitude: number, from = found) =>
    !!movePin(from, { latitude, longitude }).selectedPlace;
  expect(moved(60 + 249 / degree, 10)).toBe(true);
  expect(moved(60 + 251 / degree, 10)).toBe(false);
  // At this latitude 499 / degree to the east makes 249.5 m, and 501 makes 250.5 m.
  expect(moved(60, 10 + 499 / degree)).toBe(true);
  expect(moved(60, 10 + 501 / degree)).toBe(false);
  // The cosine of 89° is about 0.017, but metresBetween goes no lower than 0.1. So 2,499 / degree
  // counts as 249.9 m and 2,501 as 250.1 m.
  const polar = choosePlace(emptyVenue, { ...arcade, latitude: 89 });
  expect(moved(89, 10 + 2_499 / degree, polar)).toBe(true);
  expect(moved(89, 10 + 2_501 / degree, polar)).toBe(false);
  // With no linked place there is no distance to measure, and the pin moves without starting
  // manual entry.
  expect(movePin(emptyVenue, arcade).manualEntry).toBe(false);
});

test("a position moves the pin unless something was entered since the press", () => {
  const phone = { latitude: 1, longitude: 2, accuracy: 30 };
  const typed = { ...beginManualEntry(emptyVenue), name: "Token House" };
  // The typed name stays, as it belongs to no found place. The accuracy must not get into the
  // coordinate.
  expect(moveToPhone(typed, typed, phone)).toEqual({
    ...typed,
    coordinate: { latitude: 1, longitude: 2 },
  });
  // These texts described the found place, so they go when the pin leaves it for the phone's
  // position.
  expect(moveToPhone(found, found, phone)).toMatchObject({
    selectedPlace: undefined,
    name: "",
    address: "",
    city: "",
  });
  // One draft for each thing that may happen while the phone is still looking: a place chosen, a
  // name typed, the pin moved.
  const since: VenueDraft[] = [
    found,
    { ...typed, name: "Token Houses" },
    movePin(typed, { latitude: 3, longitude: 4 }),
  ];
  // The very same draft has to come back, not an equal copy.
  for (const draft of since) expect(moveToPhone(draft, typed, phone)).toBe(draft);
});

describe("the setups that are published", () => {
  // The quantity serves as the name of a setup here, which keeps the expected lists short.
  const quantities = (draft: VenueDraft) =>
    installationsToPublish(draft).map(({ quantity }) => quantity);
  // In this one the form still equals the saved setup. In the next the form says 2 and hasn't been
  // saved.
  const one = saveCurrentInstallation(emptyVenue);
  const two = changeInstallation(one, { quantity: 2 });

  test("are the saved ones, and the one in the form unless it says the same", () => {
    expect(quantities(emptyVenue)).toEqual([1]);
    expect(quantities(one)).toEqual([1]);
    // Blank notes and the currency's case or spaces make no other setup, as the signature trims
    // and capitalises them.
    expect(quantities(changeInstallation(one, { notes: " ", currency: "gbp " }))).toEqual([1]);
    expect(quantities(two)).toEqual([1, 2]);
  });

  test("lack one that was removed until the form is changed or saved again", () => {
    // Saving gives the quantities 1 and 2. Removing index 1 leaves 1, while the form still holds 2
    // and is marked as removed.
    const removed = removeSavedInstallation(saveCurrentInstallation(two), 1);
    expect(quantities(removed)).toEqual([1]);
    // Setting the same quantity again isn't a change, so the mark stays. The new notes on the next
    // line lift it.
    expect(quantities(changeInstallation(removed, { quantity: 2 }))).toEqual([1]);
    expect(quantities(changeInstallation(removed, { notes: "Upstairs" }))).toEqual([1, 2]);
    expect(quantities(saveCurrentInstallation(removed))).toEqual([1, 2]);
    // A venue has at least one.
    expect(quantities(removeSavedInstallation(removed, 0))).toEqual([2]);
  });
});

test("a venue is sent as it was found, or as it was typed", () => {
  const priced = changeInstallation(found, { price: " 1.30 ", currency: " eur" });
  expect(newVenue(priced)).toMatchObject({
    address: "Starlight Arcade, Oslo",
    country_code: "NO",
    provider: "openmap",
    provider_place_id: 7,
    provider_token: { key: 1 },
    installations: [{ price_per_credit: "EUR 1.30" }],
  });
  // Manual entry keeps the found address, city and pin, but the country code and the provider's
  // fields came from the link and go with it.
  const typed = { ...beginManualEntry(found), name: " Starlight " };
  // Passing through JSON drops the keys that are undefined, such as provider_place_id and
  // price_per_credit, and leaves what a JSON body would carry.
  const sent = JSON.parse(JSON.stringify(newVenue(typed)));
  expect(sent).toEqual({
    name: "Starlight",
    address: "Starlight Arcade, Oslo",
    city: "Oslo",
    country: "Norway",
    country_code: "",
    latitude: 60,
    longitude: 10,
    description: "",
    opening_hours: "",
    access_notes: "",
    website: "",
    provider: "manual",
    installations: [
      {
        cabinet_code: "LX",
        game_version_code: "phoenix-2",
        status: "active",
        quantity: 1,
        notes: "",
      },
    ],
  });
});

test("the pin reads in five decimals", () => {
  // Short numbers are filled up with zeros and long ones rounded, not cut: -0.1234567 ends in 46.
  expect(coordinateText({ latitude: 51.5, longitude: -0.1234567 })).toBe("51.50000, -0.12346");
  expect(coordinateText(undefined)).toBe("No pin selected");
});
