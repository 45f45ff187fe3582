/*
 * Runs the app against the demo service and adds charts to a list through the real pages. The
 * first test follows ticks through searches, a refused write and a second try. The second holds
 * answers back to see what happens to taps made in between. Both check the requests sent as well
 * as what is on the screen.
 */
import { act, userEvent } from "@testing-library/react-native";
import { screen } from "expo-router/testing-library";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { songListsOf, type WorldList } from "../../../../demo/world/songs/lists";
import { openApp, press, sent, service } from "../../../../test/openApp";

/**
 * The fake clock is moved on by 300 ms so that the debounced text gets to the songs before the
 * test looks for them.
 */
const search = async (text: string) => {
  const field = await screen.findByPlaceholderText("Search title or artist…");
  await userEvent.clear(field);
  await userEvent.type(field, text);
  await act(async () => jest.advanceTimersByTimeAsync(300));
};
/**
 * Only an unticked box is found, so this can't untick a chart by mistake.
 */
const tick = async (name: string) =>
  userEvent.press(await screen.findByRole("checkbox", { name, checked: false }));
const listWith = (count: number) =>
  songListsOf(service.world).all.find(({ items }) => items.length === count) as WorldList;

test("ticked charts survive a search and a failure, and are added in their order", async () => {
  const { id } = listWith(0);
  await openApp(links.list(id), "mina");
  await press("Add charts");
  await search("halogen XIV");
  await tick("Halogen XIV, Double 18");
  await tick("Halogen XIV, Single 7");
  await search("SIDEWALK RAG");
  await tick("Sidewalk Rag, Single 22");

  // Just the next write is refused, so the second press below gets through.
  service.next("POST /api/songs/lists", { status: 503, body: { error: "Back soon" } });
  await press("Add 3 charts");
  expect(await screen.findByText("Back soon")).toBeOnTheScreen();
  // The label still says 3, which shows that the failure has cost no ticks.
  await press("Add 3 charts");
  expect(await screen.findByText(/^3 charts/)).toBeOnTheScreen();
  expect(screen).toHavePathname(`/list/${id}`);
  const [refused, taken] = sent(/bulk-items$/).map(([, body]) => body.items);
  // Both bodies are equal down to addedAt, because an item is built when its chart is ticked and
  // not when it is sent.
  expect(taken).toEqual(refused);
  // Double 18 comes before Single 7 because it was ticked first.
  expect(taken).toMatchObject([
    { songTitle: "Halogen XIV", mode: "Double", level: 18, target: "PASS" },
    { songTitle: "Halogen XIV", mode: "Single", level: 7 },
    { songTitle: "Sidewalk Rag", mode: "Single", level: 22 },
  ]);

  // On the page opened anew, the chart just added counts as held.
  await act(async () => openPath(links.bulkAdd(id)));
  await search("sidewalk rag");
  expect(
    await screen.findByRole("checkbox", { name: "Sidewalk Rag, Single 22, already in the list" }),
  ).toBeDisabled();
});

test("a tick made while others are being added is kept, and new charts can be changed at once", async () => {
  const list = listWith(1);
  await openApp(links.list(list.id), "mina");
  await press("Add charts");
  await search("halogen XIV");
  await tick("Halogen XIV, Single 7");
  await tick("Halogen XIV, Double 18");
  const add = service.hold("POST /api/songs/lists");
  await press("Add 2 charts");
  // This tick falls between the sending of the first two and their answer. Only those two are
  // dropped, so the button then offers 1 chart and the page stays.
  await tick("Halogen XIV, Single 12");
  add();
  await screen.findByRole("button", { name: "Add 1 chart" });

  // The ids of the new charts come with this answer.
  const read = service.hold("GET /api/songs/lists");
  await press("Add 1 chart");
  // The list had 1 chart, then got 2 and then 1 more, which makes 4.
  await screen.findByText(/^4 charts/);
  const targets = await screen.findAllByRole("button", { name: /TARGET PASS$/ });
  // The last row is the chart added last. Its target is changed while the list's new contents are
  // still held back.
  await userEvent.press(targets.at(-1) as (typeof targets)[number]);
  await press("SSS");
  read();
  await screen.findByRole("button", { name: /TARGET SSS$/ });
  // The request must name the id that the service gave the fourth item, at index 3, although the
  // tap came before the answer that brings it.
  expect(sent(/^PUT/)).toEqual([
    [`PUT /api/songs/lists/${list.id}/items/${list.items[3]?.id}/target`, { target: "SSS" }],
  ]);
});
