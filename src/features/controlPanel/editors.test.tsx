/*
 * Drives the control panel's edit forms through the app and compares them with the records in the
 * demo service's world. One table describes the panels, and one long test runs over each of them:
 * repeated edits, a colleague's change to another field, then one to the same field. Two further
 * tests cover where a refusal is told and what becomes of a form whose record is deleted. Drafts
 * are forgotten before each test, since a form would otherwise start on what an earlier one typed.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { allDrafts } from "@/lib/drafts";
import { forgetDrafts } from "@/shell/keptDrafts";
import { achievementSeriesOf } from "../../../demo/world/achievements";
import { noticesOf, releaseNotesOf, slidesOf } from "../../../demo/world/announcements";
import { groupsOf } from "../../../demo/world/groups";
import { shoesOf } from "../../../demo/world/shoes";
import { accessOf } from "../../../demo/world/venue/access";
import { pressLast } from "../../../test/lostAnswers/loseAnswers";
import { openApp, press, service } from "../../../test/openApp";

jest.mock("expo-image-picker");

type Panel = {
  /**
   * Goes into the address as `?section=`, so the test lands on the panel directly.
   */
  section: string;
  /**
   * A press that is needed before the edit button is on the screen, such as opening the series
   * that a tier belongs to.
   */
  first?: () => Promise<unknown>;
  /** The record, as the service keeps it. */
  record: () => object | undefined;
  /**
   * The accessible name of the button that opens the form.
   */
  edit: string | RegExp;
  /** What is edited, and what a colleague changes beside it. */
  field: readonly [label: string, name: string];
  /**
   * Has to leave out the field being edited; a clash on that one is tried separately.
   */
  beside: object;
};

/**
 * The label is how the form is found on the screen, the name is the key in the stored record.
 */
const content = ["Content", "content"] as const;

const panels: Record<string, Panel> = {
  notices: {
    section: "notices",
    // A function, so that each call reads what the service holds at that moment and not what it
    // held when the table was built.
    record: () => noticesOf(service.world)[0],
    edit: /^Edit “Shoes on/,
    field: content,
    beside: { pinned: false },
  },
  "release notes": {
    section: "changelog",
    record: () => releaseNotesOf(service.world)[0],
    edit: /^Edit “Songs have/,
    field: content,
    beside: { pinned: true },
  },
  "hero slides": {
    section: "hero",
    record: () => slidesOf(service.world).find(({ title }) => title?.startsWith("Twelve")),
    edit: /^Edit “Twelve/,
    field: ["Subtitle", "subtitle"],
    beside: { cta_label: "Theirs" },
  },
  "achievement series": {
    section: "achievements",
    record: () => achievementSeriesOf(service.world).all[0],
    edit: /^Edit Dedication/,
    field: ["Display name", "name"],
    beside: { description: "Theirs" },
  },
  tiers: {
    section: "achievements",
    first: () => press(/^Dedication/),
    record: () =>
      achievementSeriesOf(service.world).all[0]?.tiers.find((tier) => tier.name === "Warm shoes"),
    edit: "Edit Warm shoes",
    field: ["Threshold", "threshold"],
    beside: { description: "Theirs" },
  },
  groups: {
    section: "groups",
    record: () => groupsOf(service.world).all[4],
    edit: /^Edit Summer league/,
    field: ["Name", "name"],
    beside: { description: "Theirs" },
  },
  "group badges": {
    section: "groups",
    first: () => press(/^Open day crew/),
    record: () => groupsOf(service.world).all[2]?.badges[0],
    edit: /^Edit the badge Crew/,
    field: ["Badge name", "name"],
    beside: { description: "Theirs" },
  },
  shoes: {
    section: "shoes",
    record: () => shoesOf(service.world).catalog[0],
    edit: /^Edit /,
    field: ["Colorway", "colorway"],
    beside: { make: "Theirs" },
  },
  prices: {
    section: "venue-access",
    first: () => press("Pricing", "tab"),
    record: () => accessOf(service.world).plans[0],
    edit: /^Edit Weekday pass/,
    field: ["Name", "name"],
    beside: { price_amount: 1_300 },
  },
};

/** On a phone's network. */
function readSlowly() {
  // Reads are the requests without a `method`; they wait two seconds, while writes go out at once.
  // That leaves a gap after each save in which a cached record may still be the old one, and a
  // form opened then must not start on it.
  const { fetch } = globalThis;
  globalThis.fetch = async (input, init) => {
    if (!init?.method) await new Promise((resolve) => setTimeout(resolve, 2_000));
    return fetch(input, init);
  };
}

const overtaken = /^The same has been changed/;

beforeEach(forgetDrafts);

test.each(Object.entries(panels))(
  "%s: each edit begins on what was saved last, by whomever",
  async (_, { section, first, record, edit, field: [label, name], beside }) => {
    // Leaves one shoe. Its edit pattern fits whichever shoe is listed, and `pressLast` would
    // otherwise open another than `catalog[0]`.
    shoesOf(service.world).catalog.splice(1);
    await openApp(`/control-panel?section=${section}`, "admin");
    await first?.();
    // Waits for the list to load before the test goes on.
    await screen.findAllByRole("button", { name: edit });
    // Numbers are compared as text as well: a threshold of 50 with "1" typed on becomes "501".
    const inRecord = () => String(record()?.[name as never]);
    const typeOn = async (text: string) => {
      // Opening must show the stored value and no leftover draft. Then the text is added at the
      // end, so the record tells which edits have reached it.
      await pressLast(edit);
      expect(screen.queryByText("Unsaved changes from earlier.")).toBeNull();
      // The label may be on the screen more than once, so the last match is taken, in line with
      // `pressLast`.
      const field = screen.getAllByLabelText(label).at(-1);
      expect(field).toHaveDisplayValue(inRecord());
      if (field) await fireEvent.changeText(field, inRecord() + text);
    };
    const save = async (tells: RegExp = /updated\.$/) => {
      await press(/^Save (changes|plan|series|tier|group|badge|shoe)$/);
      // A save can involve delayed reads, so this waits far longer than the library's default of
      // one second.
      await screen.findByText(tells, {}, { timeout: 9_000 });
    };

    readSlowly();
    // Each round opens the form right after the last save. Had it begun on an older value, `before
    // + text` would miss the digit typed before.
    for (const text of ["1", "2", "3"]) {
      const before = inRecord();
      await typeOn(text);
      await save();
      expect(inRecord()).toBe(before + text);
    }

    await typeOn("4");
    // Changes the service's record behind the open form. The save has to store the "4" and leave
    // the colleague's field alone.
    Object.assign(record() ?? {}, beside);
    await save();
    expect(record()).toMatchObject(beside);

    await typeOn("5");
    // Now the same field: with "…1234" stored, theirs is "…12340" while the form holds "…12345".
    const theirs = `${inRecord()}0`;
    Object.assign(record() ?? {}, { [name]: theirs });
    // The first press is answered with a notice and stores nothing; the second, on the same form,
    // puts the typed text through.
    await save(overtaken);
    expect(inRecord()).toBe(theirs);
    await save();
    expect(inRecord()).toMatch(/12345$/);
  },
  30_000,
);

// The columns are what is edited, the section, the series or group it belongs to, the button, the
// method and the series or group chosen afterwards.
test.each([
  ["a tier", "achievements", /^Dedication/, "Edit Warm shoes", "PUT", /^Collector/],
  ["a new tier", "achievements", /^Dedication/, "Choose tier badge", "POST", /^Collector/],
  ["a badge", "groups", /^Open day crew/, "Edit the badge Crew", "PUT", /^Corvane/],
])(
  "a refusal of %s is told by a notice alone once another series or group is chosen",
  async (_, section, own, edit, method, other) => {
    await openApp(`/control-panel?section=${section}`, "admin");
    await press(own);
    await press(edit);
    await fireEvent.changeText(screen.getByLabelText(/^(Tier|Badge) name$/), "Half a");
    // Badge forms have no threshold, hence `query`, which gives null where `get` would throw.
    const threshold = screen.queryByLabelText("Threshold");
    if (threshold) await fireEvent.changeText(threshold, "9000");
    const body = { error: "Too short" };
    // The answer is held back until `refuse` is called, so that the other series or group can be
    // chosen while the write is still under way.
    const refuse = service.hold(`${method} /api/auth/admin/${section}`, { status: 400, body });
    await press(/^(Save|Create) (tier|badge)$/);
    await press(other);
    await act(async () => refuse());
    // Exactly one: the notice. A second would mean that the form now on the screen shows a refusal
    // that isn't its own.
    expect(await screen.findAllByText("Too short")).toHaveLength(1);
    await press("OK");
    expect(screen.queryByText("Too short")).toBeNull();

    // What was told before stays behind, too.
    await press(own);
    // This time the refusal arrives while its own form is open, and choosing another has to take
    // it off the screen.
    service.next(`${method} /api/auth/admin/${section}`, { status: 400, body });
    await press(/^(Save|Create) (tier|badge)$/);
    await screen.findByText("Too short");
    await press(other);
    expect(screen.queryByText("Too short")).toBeNull();
  },
);

test("a record that is deleted takes its form along, whatever is typed there", async () => {
  await openApp("/control-panel?section=notices", "admin");
  await pressLast(/^Edit “Shoes on/);
  await fireEvent.changeText(screen.getByLabelText("Title"), "Half a");
  await pressLast(/^Delete “Shoes on/);
  await press("Confirm");
  // The form for a new notice takes the place of the deleted one's, and the half-typed title must
  // not move into it.
  expect(await screen.findByText("Publish notice")).toBeOnTheScreen();
  expect(screen.getByLabelText("Title")).toHaveDisplayValue("");
  // Drafts of edits carry " edits " in their key. One left over would belong to a record that is
  // gone.
  expect([...allDrafts.get().keys()].filter((key) => key.includes(" edits "))).toEqual([]);
});
