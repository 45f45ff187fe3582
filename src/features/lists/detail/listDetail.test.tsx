/*
 * Plays through the list page against the demo service: moving, sorting, targets, removal,
 * renaming, cloning, sharing and lists that are gone. Several tests hold an answer back, do
 * something else and then let it arrive, to see that a late answer doesn't disturb what the player
 * has done since. The requests sent are checked for their order and contents.
 */
import { act, fireEvent, userEvent } from "@testing-library/react-native";
import { router } from "expo-router";
import { screen } from "expo-router/testing-library";
import { refreshAll } from "@/api/cache";
import { queryClient } from "@/api/queryClient";
import { secureStore } from "@/platform/secureStore";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { createAsk } from "../../../../demo/ask";
import { songListsOf } from "../../../../demo/world/songs/lists";
import { openApp, press, sent, service } from "../../../../test/openApp";

/**
 * This gives the service's own list and not a copy, so a test can change it behind the app's back.
 * A misspelt name throws here instead of failing somewhere later.
 */
const listNamed = (name: string) => {
  const list = songListsOf(service.world).all.find((each) => each.name === name);
  if (!list) throw new Error(`No list ${name}`);
  return list;
};
const open = (name: string) => openApp(links.list(listNamed(name).id), "mina");
const pressNth = async (name: RegExp, index: number) => {
  const buttons = await screen.findAllByRole("button", { name });
  await userEvent.press(buttons[index] as (typeof buttons)[number]);
};
/**
 * Lets the held answer go, then moves the fake clock on in steps of 10 ms until no mutation is
 * running. That includes writes that were waiting for the first one.
 */
const arrive = (release: () => void) =>
  act(async () => {
    release();
    while (queryClient.isMutating()) await jest.advanceTimersByTimeAsync(10);
  });
const nameField = () => screen.findByPlaceholderText("List name");

test("moves in quick succession build on each other", async () => {
  const { id, items } = listNamed("Warm-up");
  const [a, b, c, ...others] = items.map((item) => item.id);
  await open("Warm-up");
  const release = service.hold("PUT /api/songs/lists");
  // The first chart goes down, so a, b, c becomes b, a, c.
  await pressNth(/^Move .* down$/, 0);
  // The third row still holds c, and moving it up gives b, c, a. Had the move started from the old
  // order, it would give a, c, b.
  await pressNth(/^Move .* up$/, 2);
  // The second move waits for the first to be answered.
  expect(sent(/reorder$/)).toHaveLength(1);
  await arrive(release);
  expect(sent(/reorder$/)).toEqual([
    [`PUT /api/songs/lists/${id}/reorder`, { itemIds: [b, a, c, ...others] }],
    [`PUT /api/songs/lists/${id}/reorder`, { itemIds: [b, c, a, ...others] }],
  ]);
});

test("the order chosen in one list is that of all, and is remembered", async () => {
  await open("Warm-up");
  await press("Level ↓");
  // Outside the custom order the rows have no arrows.
  expect(screen.queryByRole("button", { name: /^Move .* up$/ })).toBeNull();
  await act(async () => openPath(links.list(listNamed("Friday doubles").id)));
  expect(await screen.findByText(/^12 charts/)).toBeOnTheScreen();
  expect(await screen.findByRole("button", { name: "Level ↓", selected: true })).toBeOnTheScreen();
  // What is stored is the option's value, not the label on its chip.
  expect(await secureStore.get("tavoro.list.sort.v1")).toBe("level_desc");
  // Goes back to the custom order, since the choice isn't bound to the list it was made in.
  await press("Custom");
});

test("a chart gets another target, and is taken out after a question", async () => {
  const { id, items } = listNamed("One day…");
  const path = `/api/songs/lists/${id}/items/${items[0]?.id}`;
  await open("One day…");
  await press(/TARGET/);
  await press("SSS+");
  expect(await screen.findByRole("button", { name: /TARGET SSS\+$/ })).toBeOnTheScreen();
  // The space in the pattern matters: it matches the row's button, which names its chart, while
  // the dialog's button says just "Remove".
  await press(/^Remove /);
  // Until the question is answered nothing may be deleted.
  expect(sent(/^DELETE/)).toEqual([]);
  await press("Remove");
  expect(await screen.findByText("No charts yet")).toBeOnTheScreen();
  expect(sent(/^(PUT|DELETE)/)).toEqual([
    [`PUT ${path}/target`, { target: "SSS+" }],
    [`DELETE ${path}`, ""],
  ]);
});

test("what another phone has done shows once it is in the way", async () => {
  const list = listNamed("One day…");
  await open("One day…");
  await press(/^Remove /);
  // The chart vanishes on the service while the question is open, so the confirmed removal has
  // nothing left to remove.
  list.items = [];
  await press("Remove");
  expect(await screen.findByText("Could not remove the chart")).toBeOnTheScreen();
  // After the refusal the page shows the list as the service now has it.
  expect(await screen.findByText("No charts yet")).toBeOnTheScreen();
});

test("a late new name closes no other dialog, and a refused one stays in its dialog", async () => {
  await open("Warm-up");
  const release = service.hold("PUT /api/songs/lists");
  await press("Rename list");
  await userEvent.type(await nameField(), " 2");
  await press("Save");
  // The rename dialog is closed while its write is still held back.
  await fireEvent(screen.getByRole("heading", { name: "Rename list" }), "requestClose");
  await press("Clone list");
  // The suggestion is built on the old name, as the new one hasn't been confirmed yet.
  expect(await nameField()).toHaveDisplayValue("Warm-up copy");
  await arrive(release);
  // The late success belongs to a dialog that is closed already, and must not close the one for
  // cloning.
  expect(await nameField()).toHaveDisplayValue("Warm-up copy");
  expect(await screen.findAllByText("Warm-up 2")).not.toHaveLength(0);

  service.next("POST /api/songs/lists", { status: 503 });
  await press("Clone");
  // After a refusal the dialog keeps its text, so the player can try again without typing.
  expect(await nameField()).toHaveDisplayValue("Warm-up copy");
});

test("a copy opens in place of its list, but not over another page", async () => {
  // Starts from the overview so that there is a page below the list to go back to at the end.
  await openApp("/lists", "mina");
  await act(async () => openPath(links.list(listNamed("Warm-up").id)));
  await press("Clone list");
  await press("Clone");
  expect(await screen.findAllByText("Warm-up copy")).not.toHaveLength(0);
  expect(screen).toHavePathname(`/list/${listNamed("Warm-up copy").id}`);

  const release = service.hold("POST /api/songs/lists");
  await press("Clone list");
  await press("Clone");
  // The player opens a song before the copy is there, so the copy must not take that page's place.
  await act(async () => openPath(links.song(412)));
  await arrive(release);
  expect(screen).toHavePathname("/song/412");
  await act(async () => router.back());
  // One step leaves the song and one the list, and that is the overview already. If the first copy
  // had been put on top of its original, a third step would be needed.
  await act(async () => router.back());
  expect(screen).toHavePathname("/lists");
});

test("a list is shared with a squad before its card is sent", async () => {
  const { id } = listNamed("Warm-up");
  await open("Warm-up");
  await press("Send list to chat");
  await userEvent.press(await screen.findByText("# Thursday doubles"));
  expect(await screen.findByText("Sent to #Thursday doubles")).toBeOnTheScreen();
  const [share, message] = sent(/^POST .*(share|messages)$/);
  // The conversation is taken from the share request, so the check below proves that the message
  // goes to the same one.
  const conversationId = share?.[1].conversationId;
  expect(share?.[0]).toBe(`POST /api/songs/lists/${id}/share`);
  expect(message).toEqual([
    `POST /api/messages/conversations/${conversationId}/messages`,
    {
      list_share: {
        sharedListId: expect.any(Number),
        listName: "Warm-up",
        itemCount: 7,
        ownerUsername: "mina",
      },
    },
  ]);
});

test("only a list that the player doesn't have is told as not found", async () => {
  // Without retries the single refusal shows as an error at once, instead of being covered by a
  // second request.
  queryClient.setDefaultOptions({ queries: { retry: false } });
  service.next("/api/songs/lists", { status: 503 });
  await open("Warm-up");
  // A service that is down says nothing about whether the list exists.
  expect(screen.queryByText("List not found")).toBeNull();
  await press("Try again");
  expect(await screen.findByText(/^7 charts/)).toBeOnTheScreen();
  // One id is a number without a list of the player's behind it, the other isn't a number at all.
  // Both end on the same page.
  for (const id of ["4", "x"]) {
    await act(async () => openPath(links.list(id)));
    expect(await screen.findByText("List not found")).toBeOnTheScreen();
    await press("Back");
  }
});

test("a list that was deleted elsewhere takes its buttons with it", async () => {
  await open("Warm-up");
  await screen.findByRole("button", { name: "Rename list" });
  // Deletes the list by asking the service directly, so the app knows nothing of it until the
  // refresh.
  await createAsk(service)(`/api/songs/lists/${listNamed("Warm-up").id}`, "mina", "DELETE");
  await act(async () => refreshAll(queryClient));
  await screen.findByText("List not found");
  // The header buttons are rendered by the list's page, so they must go when that page gives way.
  expect(screen.queryByRole("button", { name: "Rename list" })).toBeNull();
});
