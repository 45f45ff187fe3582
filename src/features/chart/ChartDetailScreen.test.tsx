/*
 * Opens a chart's page as a visitor or a player and checks what it shows, what it sends and what
 * it keeps when a request fails. The demo world supplies charts, votes and lists, and can be
 * changed before the page opens. Planned answers and held requests decide which call fails or
 * waits, so they are put in place ahead of the press that triggers it.
 */
import { act, userEvent, within } from "@testing-library/react-native";
import { router } from "expo-router";
import { screen } from "expo-router/testing-library";
import { queryClient } from "@/api/queryClient";
import { songLibraryQuery } from "@/kit/chart/songLibrary";
import { chartTalkOf } from "../../../demo/world/charts/talk";
import { songListsOf } from "../../../demo/world/songs/lists";
import { openApp, press, service } from "../../../test/openApp";

/**
 * Without a match this gives NaN, so a misspelt title shows up later, as a page for a chart that
 * doesn't exist.
 */
const idOf = (title: string, mode: string, level: number) =>
  Number(service.world.songs.find(title, mode, level)?.id);
const mina = () => String(service.world.byName("mina")?.id);
/**
 * Leaves out reads, so what remains is each write under the path, in the order it was sent.
 */
const writesTo = (path: string) =>
  service.requests.filter((each) => each.method !== "GET" && each.path.startsWith(path));

test("a visitor sees the chart and what players say of it, and nothing of their own", async () => {
  const id = idOf("Paper Lantern", "Double", 20);
  await openApp(`/song/${id}`);
  expect(await screen.findByText("Notes on this chart")).toBeOnTheScreen();
  expect(screen.getByText("DIFFICULTY")).toBeOnTheScreen();
  // One pattern covers the player's own parts, so a single one on the page fails the test. It
  // comes after the wait for the notes, when the page has had time to draw them.
  expect(screen.queryByText(/YOUR BEST|HISTORY|FRIENDS|Save to list|Your vote/)).toBeNull();
  expect(screen.queryByPlaceholderText(/Add a note/)).toBeNull();
  expect(service.requests.map(({ path }) => path)).toContain(`/api/songs/chart/${id}`);
});

test("the head stands before the chart's record has come, and stays when it fails", async () => {
  const id = idOf("Neon Tide", "Double", 12);
  const song = { song_group_key: "n", title: "Neon Tide", charts: [{ chart_id: id, level: 12 }] };
  // Puts the song in the library's cache under mina's key before the app opens. The head can then
  // be drawn from there while the chart's own record is missing.
  queryClient.setQueryData(songLibraryQuery(mina()).queryKey, { songs: [song] });
  // A failed request is tried again without the player's help, so several failures are queued, and
  // the wait for the message is longer than usual.
  for (let i = 0; i < 6; i++) service.next(`/api/songs/chart/${id}`, { status: 503 });
  await openApp(`/song/${id}`, "mina");
  // This lookup doesn't wait, unlike the ones with findBy: the heading has to be there as soon as
  // the app is open.
  expect(screen.getByRole("heading", { name: "Neon Tide" })).toBeOnTheScreen();
  expect(await screen.findByText("Planned failure 503", {}, { timeout: 5000 })).toBeOnTheScreen();
  expect(screen.getByRole("heading", { name: "Neon Tide" })).toBeOnTheScreen();
  await press("Try again");
  expect(await screen.findByText("YOUR BEST")).toBeOnTheScreen();
});

test("odd records take no more than their own part of the page", async () => {
  const id = idOf("Neon Tide", "Double", 12);
  // Nulls stand where a list or a record would be, and the answer about skills is an empty object.
  // If one of them broke the whole page, the notes would not appear.
  const body = { chart: { title: "Odd", skills: null }, history: [null], friend_records: [null] };
  service.next(`/api/songs/chart/${id}`, { status: 200, body });
  service.next(`/api/song-admin/charts/${id}/skill`, { status: 200, body: {} });
  await openApp(`/song/${id}`, "mina");
  expect(await screen.findByText("Notes on this chart")).toBeOnTheScreen();
});

test("a score opens its card, its replay only the video", async () => {
  const id = idOf("Paper Lantern", "Single", 9);
  await openApp(`/song/${id}`, "mina");
  await press("REPLAY");
  expect(screen.getByText("Paper Lantern · Single 9")).toBeOnTheScreen();
  // PERFECT appears on the card of a score, so its absence tells the video alone from the full
  // card.
  expect(screen.queryByText("PERFECT")).toBeNull();
  await press("Close");
  // Hidden elements are included so that a page covered by another one is counted as well.
  const pages = () => screen.getAllByText("YOUR BEST", { includeHiddenElements: true });
  // Both ways from the card to its chart must close the card and return to the page below it. A
  // second copy of that page would raise the count to 2.
  for (const wayToChart of [/^Paper Lantern/, "Chart page"]) {
    await userEvent.press(screen.getByText("PLAYED"));
    expect(await screen.findByText("PERFECT")).toBeOnTheScreen();
    await press(wayToChart);
    // The chart's page is already open below the card.
    expect(screen.queryByText("PERFECT")).toBeNull();
    expect(pages()).toHaveLength(1);
  }
});

test("a vote counts at once, and no more when the service refuses it", async () => {
  const id = idOf("Paper Lantern", "Single", 9);
  // Her vote is in the world beforehand, so the chart starts with one. Moving it from Easy to Hard
  // keeps the count at 1, and pressing Hard again withdraws it and gives 0.
  chartTalkOf(service.world).votes.set(id, new Map([[mina(), "Easy"]]));
  await openApp(`/song/${id}`, "mina");
  expect(await screen.findByRole("button", { name: "Easy", selected: true })).toBeOnTheScreen();
  const release = service.hold(`/api/song-admin/charts/${id}/community/tier-vote`);
  await press("Hard");
  expect(screen.getByRole("button", { name: "Hard", selected: true })).toBeOnTheScreen();
  expect(screen.getByText("1 vote")).toBeOnTheScreen();
  await press("Hard");
  expect(screen.getByText("0 votes")).toBeOnTheScreen();
  // The withdrawal waits for the vote before it, or the two could arrive the wrong way round.
  expect(writesTo("/api/song-admin")).toHaveLength(1);
  // Meant for the withdrawal, as the vote for Hard has already been sent and is only held. After
  // the refusal the page must show Hard, the last choice the service accepted, and not the Easy it
  // began with.
  service.next(`/api/song-admin/charts/${id}/community/tier-vote`, { status: 500 });
  release();
  expect(await screen.findByText("Planned failure 500")).toBeOnTheScreen();
  expect(await screen.findByRole("button", { name: "Hard", selected: true })).toBeOnTheScreen();
});

test("a note stays typed until it is posted, and is gone for good when deleted", async () => {
  const id = idOf("Paper Lantern", "Single", 4);
  await openApp(`/song/${id}`, "mina");
  const field = await screen.findByPlaceholderText("Add a note for other players…");
  await userEvent.type(field, " Mind the gap ");
  // Only the first post fails. The text has to stay in the field so that the second press can send
  // it without typing it again.
  service.next(`/api/song-admin/charts/${id}/community/notes`, { status: 500 });
  await press("Post");
  expect(await screen.findByText("Planned failure 500")).toBeOnTheScreen();
  expect(field).toHaveDisplayValue(" Mind the gap ");
  await press("Post");
  expect(await screen.findByText(" Mind the gap ")).toBeOnTheScreen();
  // The field is emptied once the note was accepted, and the message of the failed attempt goes
  // with it.
  expect(field).toHaveDisplayValue("");
  expect(screen.queryByText("Planned failure 500")).toBeNull();
  await press("Delete note");
  expect(await screen.findByText("No notes yet.")).toBeOnTheScreen();
});

test("a link to another chart takes nothing typed along", async () => {
  await openApp(`/song/${idOf("Paper Lantern", "Single", 4)}`, "mina");
  await userEvent.type(await screen.findByPlaceholderText(/Add a note/), "Only for this one");
  const other = String(idOf("Neon Tide", "Single", 5));
  // Changes the id and leaves the route as it is, so the screen may stay mounted. Typed text would
  // then pass to the other chart unless the page starts afresh for it.
  await act(async () => router.setParams({ id: other }));
  expect(await screen.findByPlaceholderText(/Add a note/)).toHaveDisplayValue("");
});

test("a suggestion of skills is pending as soon as it is sent", async () => {
  const id = idOf("Paper Lantern", "Single", 4);
  const { song } = service.world.songs.chart(id) ?? {};
  Object.assign(song ?? {}, { phoenix2Exclusive: true });
  await openApp(`/song/${id}`, "mina");
  await press("Suggest skill chips");
  await userEvent.type(screen.getByPlaceholderText("Search skill chips"), "long r");
  // Either word will do, as the chip may already be on the chart. Both ways the press makes a
  // change that can be sent.
  await press(/^(Add|Remove) Endless runs$/);
  await press("Send skill suggestion for admin review");
  expect(await screen.findByText("Pending review")).toBeOnTheScreen();
  expect(screen.queryByRole("button", { name: /Suggest/ })).toBeNull();
});

test("a list that was made without its chart is not made twice", async () => {
  const id = idOf("Neon Tide", "Single", 5);
  await openApp(`/song/${id}`, "mina");
  // Three failures use up the tries that are made without the player, so the error appears and
  // "Try again" gets a real answer.
  for (let i = 0; i < 3; i++) service.next("/api/songs/lists", { status: 503 });
  await press("Save chart to a list");
  expect(await screen.findByText("Planned failure 503", {}, { timeout: 5000 })).toBeOnTheScreen();
  expect(screen.queryByText(/No lists yet/)).toBeNull();
  await press("Try again");
  await userEvent.press(await screen.findByText("Warm-up"));

  await press("New list");
  await userEvent.type(screen.getByPlaceholderText("List name"), " Later ");
  // The method and the closing slash pick out the request that adds the chart. The one that
  // creates the list has no slash at its end and goes through, which leaves a list without its
  // chart.
  service.next("POST /api/songs/lists/", { status: 500 });
  await press("Create + save");
  expect(await screen.findByText("Planned failure 500")).toBeOnTheScreen();
  expect(await screen.findByText("Later")).toBeOnTheScreen();
  // This press must add the chart to the list that now exists instead of creating a second
  // "Later".
  await press("Create + save");
  const row = await screen.findByRole("button", { name: /Later/ });
  expect(within(row).getByText("1 chart")).toBeOnTheScreen();
  const lists = songListsOf(service.world).all;
  const made = lists.at(-1)?.id;
  // Four writes are expected: the chart into Warm-up, the new list, then the chart into that list
  // twice, once refused and once accepted. The path that creates a list stands there just once.
  expect(writesTo("/api/songs/lists").map(({ path }) => path)).toEqual([
    `/api/songs/lists/${lists[0]?.id}/items`,
    "/api/songs/lists",
    `/api/songs/lists/${made}/items`,
    `/api/songs/lists/${made}/items`,
  ]);
});

test("a list that is made late leaves the next one's name alone", async () => {
  await openApp(`/song/${idOf("Neon Tide", "Single", 5)}`, "mina");
  // Again the closing slash spares the creation of the list, so First exists while its chart is
  // still on the way.
  const release = service.hold("/api/songs/lists/");
  await press("Save chart to a list");
  await press("New list");
  await userEvent.type(screen.getByPlaceholderText("List name"), "First");
  await press("Create + save");
  await press("Close");
  await press("Save chart to a list");
  await press("New list");
  await userEvent.type(screen.getByPlaceholderText("List name"), "Second");
  // First is completed while the name of the next list is being typed. Its success must not empty
  // the field, as that would lose "Second".
  release();
  const row = await screen.findByRole("button", { name: /First/ });
  expect(await within(row).findByText("1 chart")).toBeOnTheScreen();
  expect(screen.getByPlaceholderText("List name")).toHaveDisplayValue("Second");
});

test("an address of the older form leads to the chart", async () => {
  const id = idOf("Neon Tide", "Single", 5);
  await openApp(`/songs/chart/${id}`);
  expect(await screen.findByRole("heading", { name: "Neon Tide" })).toBeOnTheScreen();
  // The heading alone would also pass if the old address drew the page itself; the path shows that
  // it led on to the current one.
  expect(screen).toHavePathname(`/song/${id}`);
});
