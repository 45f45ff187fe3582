/*
 * Drives the conversation options through the whole app against a demo service. Each test founds a
 * squad with `createSquad`, opens the options as one of its players and presses what a user would
 * press. It then looks at the screen or the path, and in places at the requests sent or at what
 * the service itself answers. Failures and delays are set up with `service.next` and
 * `service.hold` before the press they are meant for.
 */
import { act, cleanup, screen, userEvent, waitFor } from "@testing-library/react-native";
import { router } from "expo-router";
import type { SquadDetail } from "@/api/records/messages";
import { createAsk } from "../../../../demo/ask";
import { openApp, press, sent, service, type } from "../../../../test/openApp";

const ask = createAsk(service);

/** Opens the options as another player, who finds nothing of the one before. */
async function openOptions(id: string, viewer: string) {
  await cleanup();
  await openApp(`/conversation/${id}`, viewer);
  await press("Conversation options");
}

/**
 * Asks the service directly instead of reading the app's cache, so it tells what was really
 * stored. Members come back as strings like `otterly creator`, a refusal as its bare status, such
 * as 403.
 */
const squadOf = async (id: string, viewer: string) => {
  const path = `/api/messages/conversations/${id}/squad`;
  const { status, answer } = await ask<SquadDetail>(path, viewer);
  return status === 200
    ? answer.members?.map(({ user, role }) => `${user?.username} ${role}`)
    : status;
};

/**
 * `member_ids` holds just the others and is empty for a squad founded alone; the founder is the
 * one who sends the request.
 */
async function createSquad(founder: string, ...others: string[]) {
  const members = others.map((name) => service.world.byName(name)?.id);
  const squad = { title: "Night shift", member_ids: members };
  const { answer } = await ask<{ conversation: { id: string } }>(
    "/api/messages/squads",
    founder,
    "POST",
    squad,
  );
  return answer.conversation.id;
}

/**
 * The second press confirms the first. Waiting for the path makes sure that the service has
 * answered before a test goes on.
 */
async function leave() {
  await press("Leave squad");
  await press("Leave");
  await waitFor(() => expect(screen).toHavePathname("/messages"));
}

test("a squad lives from its creation until the last one has left", async () => {
  const id = await createSquad("mina", "otterly", "santi");

  await openOptions(id, "mina");
  await press("Promote @otterly");
  await screen.findByRole("button", { name: "Demote @otterly" });
  await userEvent.type(screen.getByLabelText("Search by username"), "mossy");
  await press(/^mossy/);
  await press("Remove @mossy");
  await press("Remove");
  await waitFor(() => expect(screen.queryByRole("button", { name: "Remove @mossy" })).toBeNull());
  const reads = sent(/^GET/).length;
  await leave();
  // The service would refuse to tell her anything about the squad.
  expect(sent(/^GET .*conversations\/\d/).slice(reads)).toEqual([]);
  expect(await squadOf(id, "mina")).toBe(403);

  await openOptions(id, "santi");
  await screen.findByText("@santi (you)");
  // Santi was never promoted, so a plain member must find none of the controls for members, roles
  // or the name.
  expect(screen.queryByRole("button", { name: /Remove|Promote|Demote|Save/ })).toBeNull();
  expect(screen.queryByLabelText("Search by username")).toBeNull();
  await leave();

  // The founder and santi have left by now, and otterly, promoted to moderator before, has become
  // the creator.
  expect(await squadOf(id, "otterly")).toEqual(["otterly creator"]);
  await openOptions(id, "otterly");
  await leave();
});

test("leaving slowly takes away no page that was opened meanwhile", async () => {
  await openOptions(await createSquad("mina"), "mina");
  // Keeps the request to leave open until `answer` is called, which happens after another page has
  // been pushed.
  const answer = service.hold("DELETE /api/messages");
  await press("Leave squad");
  await press("Leave");
  await press("Close");
  await act(async () => router.push("/shoes"));
  await act(async () => answer());
  expect(screen).toHavePathname("/shoes");
  // Going back must lead to the messages, not to the conversation that the player has just left.
  await act(async () => router.back());
  expect(screen).toHavePathname("/messages");
});

test("a typed name outlives a failure and the sheet, until it is saved", async () => {
  const id = await createSquad("mina");
  await openOptions(id, "mina");
  const field = () => screen.findByLabelText("Squad name");
  await userEvent.clear(await field());
  // The spaces are typed on purpose: the field keeps them as they are until the save succeeds,
  // while the request carries the trimmed name.
  await userEvent.type(await field(), " Day shift ");
  // Only the first save is set up to fail. The second one, after the sheet was closed and opened
  // again, goes through with the same typed text.
  service.next("PUT /api/messages", { status: 500 });
  await press("Save");
  await press("Close");
  await press("Conversation options");
  expect(await field()).toHaveProp("value", " Day shift ");
  await press("Save");
  await screen.findByRole("heading", { name: "Day shift" });
  expect(await field()).toHaveProp("value", "Day shift");
  expect(sent(/^PUT/).at(-1)?.[1]).toEqual({ title: "Day shift" });
});

test("a squad that another one has renamed keeps that name, unless it is saved again", async () => {
  const id = await createSquad("mina");
  await openOptions(id, "mina");
  // Typed at the end of `Night shift`, this gives `Night shifts`, the name expected at the very
  // end.
  await userEvent.type(await screen.findByLabelText("Squad name"), "s");
  const path = `/api/messages/conversations/${id}/squad`;
  // Renames the squad past the app, which still holds the old name. The first save therefore stops
  // and tells of the change, and the second one puts the typed name over it.
  await ask(path, "mina", "PUT", { title: "Day shift" });
  await press("Save");
  await screen.findByText(/^The same has been changed/);
  await screen.findByRole("heading", { name: "Day shift" });
  await press("Save");
  await screen.findByRole("heading", { name: "Night shifts" });
});

test("a switch that could not be saved moves back, and takes no other with it", async () => {
  const id = await createSquad("mina");
  await openOptions(id, "mina");
  // A switch that isn't on the screen counts as off, too, so the test first waits until the
  // switches are there.
  const isOn = (name: string) => !!screen.queryByRole("switch", { name, checked: true });
  await screen.findByRole("switch", { name: "Mentions" });
  // The failure is held back until `fail` is called, so both switches can be pressed and seen off
  // before the first one is refused.
  const fail = service.hold("PUT /api/messages", { status: 500 });
  await userEvent.press(screen.getByRole("switch", { name: "All messages" }));
  await userEvent.press(screen.getByRole("switch", { name: "Mentions" }));
  expect([isOn("All messages"), isOn("Mentions")]).toEqual([false, false]);
  fail();
  await waitFor(() => expect(isOn("All messages")).toBe(true));
  // The press on this switch came while the other was still waiting. Restoring the whole squad
  // from before the first press would have undone it.
  expect(isOn("Mentions")).toBe(false);
});

test("a theme shows once the service has taken it; a refusal is told", async () => {
  const id = await createSquad("mina");
  await openOptions(id, "mina");
  await press("Theme", "tab");
  // Only one answer is a refusal. Its own words are shown, the old theme stays selected, and the
  // same press works the second time.
  service.next("PUT /api/messages", { status: 500, body: { error: "Not today" } });
  await press("MSN theme");
  await screen.findByText("Not today");
  await press("OK");
  expect(screen.getByRole("button", { name: "Default theme", selected: true })).toBeTruthy();
  await press("MSN theme");
  await screen.findByRole("button", { name: "MSN theme", selected: true });
});

test("a search finds what was said since the same words were last looked for", async () => {
  await openOptions(await createSquad("mina"), "mina");
  // Looks for the same words both times. An answer kept from the first search, which found
  // nothing, would make the second one fail.
  const search = async () => {
    await press("Search", "tab");
    await type("Search this conversation", "pineapple");
  };
  await search();
  await screen.findByText("No matches");
  await press("Close");
  await type("Message…", "pineapple");
  await press("Send");
  await press("Conversation options");
  await search();
  await waitFor(() => expect(screen.getAllByText("pineapple")).toHaveLength(2));
});
