/*
 * Drives the head-to-head page through the whole app, signed in as mina, and checks what is on
 * screen and, in the first test, which requests went out. The tests pick rivals and switch filters
 * as a player would, while service holds back or fails chosen answers. They share one query
 * client, so its cache is emptied before each test.
 */
import { act, screen, userEvent } from "@testing-library/react-native";
import { queryClient } from "@/api/queryClient";
import { openApp, press, sent, service } from "../../../test/openApp";

const path = "/api/songs/analytics/head-to-head";

/** What was asked so far, such as "theo.pads Single 18". */
const asked = () =>
  sent(/head-to-head/).map(([line]) => {
    const query = new URLSearchParams(line.split("?")[1]);
    const rival = service.world.account(query.get("user_b_id"))?.username;
    // A parameter that wasn't sent is null and drops out, so a request without a level reads
    // "theo.pads Both".
    return [rival, query.get("mode"), query.get("level")].filter(Boolean).join(" ");
  });

const openPicker = async (name = "Swap") => {
  // Before a rival is chosen, both the versus card and the empty state offer a button for picking.
  // A query for a single match would throw on two, so the first is taken.
  const [button] = await screen.findAllByRole("button", { name });
  await userEvent.press(button as NonNullable<typeof button>);
};

async function pick(rival: string, button?: string) {
  await openPicker(button);
  await press(new RegExp(`^${rival}`));
}

// An answer left in the cache by an earlier test could spare a request that asked() is expected to
// list.
beforeEach(() => queryClient.clear());

test("every choice asks once, and only the last one's answer shows", async () => {
  await openApp("/head-to-head", "mina");
  await pick("theo.pads", "Pick rival");
  expect(await screen.findByText("200 shared charts")).toBeOnTheScreen();
  await press("Level 18", "tab");
  expect(await screen.findAllByText("S18")).not.toHaveLength(0);

  const release = service.hold(path);
  await press("Single", "tab");
  expect(screen.getByText("Crunching matchup…")).toBeOnTheScreen();
  await press("Double", "tab");
  expect(await screen.findAllByText("D18")).not.toHaveLength(0);
  // The held answer for Single is let go only once Double is on screen, and it must not replace
  // it. act applies any updates it causes before the check.
  await act(async () => release());
  expect(screen.queryAllByText("S18")).toEqual([]);

  // A new rival drops the level but keeps the mode, hence "Saffron Double" without 18 at the end
  // of the list.
  await pick("Saffron");
  expect(await screen.findByText(/shared charts/)).toBeOnTheScreen();
  expect(asked()).toEqual([
    "theo.pads Both",
    "theo.pads Both 18",
    "theo.pads Single 18",
    "theo.pads Double 18",
    "Saffron Double",
  ]);
});

test("a failure says so, and the next choice asks again", async () => {
  await openApp("/head-to-head", "mina");
  service.next(path, { status: 503 });
  await pick("theo.pads", "Pick rival");
  expect(await screen.findByText("Planned failure 503")).toBeOnTheScreen();
  // Both is already selected, so pressing it alone would change nothing. Going to Single and back
  // returns to the query that failed.
  await press("Single", "tab");
  await press("Both", "tab");
  expect(await screen.findByText("200 shared charts")).toBeOnTheScreen();
});

test("the trend's range stays with the same rival", async () => {
  await openApp("/head-to-head", "mina");
  await pick("theo.pads", "Pick rival");
  await press("From 12", "tab");
  await press("Single", "tab");
  expect(await screen.findByRole("tab", { name: "From 12", selected: true })).toBeOnTheScreen();
  await pick("Saffron");
  expect(await screen.findByRole("tab", { name: "From 12", selected: false })).toBeOnTheScreen();
});

test("anybody but oneself can be found by name, also without charts in common", async () => {
  await openApp("/head-to-head", "mina");
  await openPicker("Pick rival");
  const search = await screen.findByLabelText("Search by username");
  // The viewer's own name finds nobody, because the picker passes their id as taken.
  await userEvent.type(search, "mina");
  expect(await screen.findByText('No players matching "mina".')).toBeOnTheScreen();
  await userEvent.clear(search);
  await userEvent.type(search, "newc");
  await press(/^newcomer/);
  expect(await screen.findByText("0 shared charts")).toBeOnTheScreen();
  expect(await screen.findByText("No shared passed charts yet for this filter.")).toBeOnTheScreen();
});
