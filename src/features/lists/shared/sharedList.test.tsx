/*
 * Walks through the shared list in the running app against the demo service: joining, viewing
 * another member, leaving, and lists that don't exist. Answers are made to fail or wait where the
 * page must cope with that. The list is found by name and member count in the demo world, not by a
 * fixed id.
 */
import { act, screen, userEvent } from "@testing-library/react-native";
import { router } from "expo-router";
import type { Account } from "../../../../demo/world/accounts";
import { conversationsOf } from "../../../../demo/world/messages/messages";
import { sharedListsOf } from "../../../../demo/world/songs/sharedLists";
import { openApp, press, sent, service } from "../../../../test/openApp";

/**
 * Keeps just the request lines, such as "GET /api/songs/lists/shared/9".
 */
const requests = () => sent(/songs\/lists\/shared/).map(([line]) => line);

/** A squad that Saffron is in, and its list, which Saffron hasn't joined yet. */
function findList() {
  const { world } = service;
  return conversationsOf(world)
    .of(world.byName("Saffron") as Account)
    .flatMap((squad) =>
      sharedListsOf(world)
        .of(squad)
        .map((list) => ({ squad, list })),
    )
    .find(({ list }) => list.name === "Thursday warm-up" && list.members.size === 5);
}

test("a list is joined, followed and left", async () => {
  await openApp("/song/412", "Saffron");
  // Looked up before joining, as findList wants exactly five members and there are six afterwards.
  const id = findList()?.list.id;
  const page = `/shared-list/${id}` as const;
  const place = `/api/songs/lists/shared/${id}`;
  await act(async () => router.push(page));
  // Nobody is viewed yet, because the player isn't among the members.
  expect(await screen.findByText("CHARTS · viewing as @—")).toBeOnTheScreen();
  await press("Join Thursday warm-up");
  expect(await screen.findByText("CHARTS · viewing as @Saffron")).toBeOnTheScreen();
  expect(screen.getByText("6 members · 8 charts")).toBeOnTheScreen();
  await press("bellhop, 8 of 8 done");
  expect(screen.getByText("CHARTS · viewing as @bellhop")).toBeOnTheScreen();
  // The rows now tell the progress of the member who was pressed, with all eight charts done.
  expect(screen.getAllByRole("link", { name: /target .+ done$/ })).toHaveLength(8);

  // The first press is on the page's button, the second on the one in the dialog that asks.
  const leave = async () => {
    await press("Leave Thursday warm-up");
    await press("Leave");
  };
  // A failed leave must keep the player on the page.
  service.next(`DELETE ${place}`, { status: 500 });
  await leave();
  expect(screen).toHavePathname(page);
  // By the time the player is out, another page lies above.
  const release = service.hold(`DELETE ${place}`);
  // The answer is held back until the song page is open. Leaving then must not navigate, or it
  // would close a page that the player has just opened.
  await leave();
  await act(async () => router.push("/song/7"));
  await act(async () => release());
  expect(screen).toHavePathname("/song/7");
  // Back on the list, leaving with the page in front does lead away, to the song the app was
  // opened with.
  await act(async () => router.back());
  await press("Join Thursday warm-up");
  await leave();
  expect(screen).toHavePathname("/song/412");
});

test("a list that was joined in its squad and left on its page can be joined there again", async () => {
  await openApp(`/conversation/${findList()?.squad.id}`, "Saffron");
  // Used twice, before joining and after leaving, so that the second visit shows whether the
  // squad's own view has followed.
  const openLists = async () => {
    await press("Conversation options");
    await press("Lists", "tab");
  };
  await openLists();
  await press("Join Thursday warm-up");
  await userEvent.press(await screen.findByText(/songs · 6 members/));
  await press("Leave Thursday warm-up");
  await press("Leave");
  await openLists();
  // The button would still say "Leave" if the change made on the list's page hadn't reached the
  // squad.
  expect(await screen.findByRole("button", { name: "Join Thursday warm-up" })).toBeOnTheScreen();
});

test("only a list that doesn't exist is told as missing", async () => {
  await openApp("/shared-list/abc", "mina");
  expect(await screen.findByText("List not found")).toBeOnTheScreen();
  // "abc" is no id, so the page answers without asking the service.
  expect(requests()).toEqual([]);
  await press("Back");

  await act(async () => router.push("/shared-list/9"));
  expect(await screen.findByText("List not found")).toBeOnTheScreen();
  // 9 could be a list, so here the service has to be asked before it is told as missing.
  expect(requests()).toContain("GET /api/songs/lists/shared/9");
});
