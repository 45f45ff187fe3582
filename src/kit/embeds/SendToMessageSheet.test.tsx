/*
 * Drives the sheet as the viewer "mina" against a simulated service and checks both what is on the
 * screen and what was posted. Answers are planned with service.next or kept back with service.hold
 * before the press that needs them. Most care goes to sends whose answer is lost, late or meant
 * for a sheet that was closed.
 */
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { getMessagesInboxQueryKey } from "@/api/messageKeys";
import { queryClient } from "@/api/queryClient";
import type { Account } from "../../../demo/world/accounts";
import { conversationsOf } from "../../../demo/world/messages/messages";
import { sent, service } from "../../../test/openApp";
import { renderFor } from "../../../test/renderFor";
import { SendToMessageSheet, type SendToMessageSheetProps } from "./SendToMessageSheet";

const payload = { link_share: { title: "Neon Tide" } };
const onClose = jest.fn();

/**
 * The default payload applies only if no props are given. A call with other props has to name its
 * payload, or the sheet has no card to send.
 */
const sheet = (props: Partial<SendToMessageSheetProps> = { payload }) => (
  <SendToMessageSheet visible onClose={onClose} {...props} />
);
const choose = async (name: string) => userEvent.press(await screen.findByText(name));
const search = (text: string) =>
  userEvent.type(screen.getByPlaceholderText("Search players or squads"), text);
/** Lets a held answer go, and waits until it has had its effect. */
async function arrive(release: () => void) {
  await act(async () => release());
  await waitFor(() => expect(queryClient.isMutating()).toBe(0));
}
/**
 * Pairs of request line and body, in the order sent. They add up over a test, even across a second
 * renderFor.
 */
const messages = () => sent(/^POST .*messages/);

// With nobody followed, the list without a search holds no followed players, so the tests reach a
// player by searching. onClose is shared by the tests, so its calls are cleared.
beforeEach(() => {
  onClose.mockClear();
  service.next("/api/social/following", { status: 200, body: [] });
});

test("a card goes to a squad, and to a player whom a search has found", async () => {
  await renderFor("mina", sheet());
  await choose("# Thursday doubles");
  expect(await screen.findByText("Sent to #Thursday doubles")).toBeOnTheScreen();
  // Kept because the squad's id isn't known beforehand. The later check needs the exact request
  // line.
  const squad = messages()[0]?.[0];
  expect(messages()).toEqual([[expect.stringMatching(/conversations\/\d+\/messages$/), payload]]);

  await renderFor("mina", sheet());
  await search("newc");
  await choose("@newcomer");
  expect(await screen.findByText("Sent to @newcomer")).toBeOnTheScreen();
  // Search results replace the viewer's squads instead of joining them.
  expect(screen.queryByText("# Thursday doubles")).toBeNull();
  const newcomer = service.world.byName("newcomer");
  expect(messages()).toEqual([
    [squad, payload],
    [`POST /api/messages/direct/${newcomer?.id}`, payload],
  ]);
});

test("a card that needs its conversation first is made for it, and none is sent without it", async () => {
  // Gives a card only when it gets a conversation id, so a call made too early would end in a
  // failed share.
  const preparePayload = jest.fn(async (id: unknown) => (id ? { list_share: {} } : null));
  await renderFor("mina", sheet({ preparePayload }));
  await search("dax");
  // The first attempt opens the conversation but gets no card, so it must fail before any message
  // is posted.
  preparePayload.mockResolvedValueOnce(null);
  await choose("@dax");
  expect(await screen.findByText("Could not prepare the share.")).toBeOnTheScreen();
  await choose("@dax");
  expect(await screen.findByText("Sent to @dax")).toBeOnTheScreen();
  const [id] = preparePayload.mock.calls.at(-1) as [string];
  // The first two posts only opened the direct conversation, one for each attempt. The card itself
  // is the third.
  expect(messages().slice(2)).toEqual([
    [`POST /api/messages/conversations/${id}/messages`, { list_share: {} }],
  ]);
});

const cards = {
  ready: { payload },
  prepared: { preparePayload: async () => ({ list_share: {} }) },
};

// The last column is the request that carries the card. A prepared card for a player goes to
// "conversations" too, because the direct request then only opens the chat.
test.each<[keyof typeof cards, string, where: "direct" | "conversations"]>([
  ["ready", "# Thursday doubles", "conversations"],
  ["ready", "@newcomer", "direct"],
  ["prepared", "# Thursday doubles", "conversations"],
  ["prepared", "@newcomer", "conversations"],
])("a %s card for %s arrives once, whatever becomes of its answer", async (card, name, where) => {
  queryClient.setDefaultOptions({ queries: { retry: false } });
  await renderFor("mina", sheet(cards[card]));
  if (name === "@newcomer") await search("newcomer");
  // Counts the messages in all of mina's conversations on the service's side, so a card that
  // arrived twice or in the wrong chat would show.
  const held = () =>
    conversationsOf(service.world)
      .of(service.world.byName("mina") as Account)
      .flatMap((each) => each.messages).length;
  const before = held();
  await screen.findByText(name);
  // This failure comes before the service has kept anything, so the count stays and the error is
  // shown.
  service.next(`POST /api/messages/${where}`, { status: 502 });
  await choose(name);
  expect(await screen.findByText("Planned failure 502")).toBeOnTheScreen();
  expect(held()).toBe(before);
  // Here the service keeps the message and fails afterwards. The inbox then shows a new last
  // message from mina, so the send counts as done and the total grows by one.
  service.next(`POST /api/messages/${where}`, { status: 502, afterwards: true });
  await choose(name);
  expect(await screen.findByText(`Sent to ${name.replace("# ", "#")}`)).toBeOnTheScreen();
  expect(held()).toBe(before + 1);
});

test("what was written a moment ago doesn't pass for a card that was never sent", async () => {
  queryClient.setDefaultOptions({ queries: { retry: false } });
  await renderFor("mina", sheet());
  await screen.findByText("# Thursday doubles");
  const mina = service.world.byName("mina") as Account;
  const { of, send } = conversationsOf(service.world);
  const squad = of(mina).find(({ title }) => title === "Thursday doubles");
  // Written behind the sheet's back, after its inbox was loaded. Compared with that older inbox,
  // mina's own message would look like the card.
  if (squad) send(squad, mina, { content: "Look at this:" });
  // As a conversation does.
  void queryClient.invalidateQueries({ queryKey: getMessagesInboxQueryKey(mina.id) });
  service.next("POST /api/messages/conversations", { status: 502 });
  await choose("# Thursday doubles");
  // Either a plain failure or an unknown outcome will do. What must not appear is a confirmation.
  expect(await screen.findByText(/^Planned failure|^No answer came/)).toBeOnTheScreen();
  expect(screen.queryByText(/^Sent to/)).toBeNull();
});

test("another card is sent although nobody could tell whether the first one was", async () => {
  queryClient.setDefaultOptions({ queries: { retry: false } });
  const { show } = await renderFor("mina", sheet());
  await screen.findByText("# Thursday doubles");
  service.next("POST /api/messages/conversations", { status: 502, afterwards: true });
  // The inbox is what would settle whether the card arrived. With that read failing too, the
  // outcome stays unknown.
  service.next("GET /api/messages/conversations", { status: 502 });
  await choose("# Thursday doubles");
  expect(await screen.findByText(/^No answer came/)).toBeOnTheScreen();
  // A different payload gives the write another identity, so it isn't taken for a repeat of the
  // unsettled one.
  await show(sheet({ payload: { link_share: { title: "Ebb" } } }));
  await choose("# Thursday doubles");
  expect(await screen.findByText(/^Sent to/)).toBeOnTheScreen();
  expect(messages()).toHaveLength(2);
});

test("a search that fails is told, neither as one without results nor above one's own squads", async () => {
  queryClient.setDefaultOptions({ queries: { retry: false } });
  await renderFor("mina", sheet());
  service.next("/api/auth/search", { status: 503, body: { error: "Back soon" } });
  await search("dax");
  expect(await screen.findByText("Back soon")).toBeOnTheScreen();
  // The usual squads are loaded but must stay hidden, or they would pass for results.
  expect(screen.queryByText("# Thursday doubles")).toBeNull();
  await choose("Try again");
  expect(await screen.findByText("@dax")).toBeOnTheScreen();
});

test("a send that outlives its opening tells nothing about the next one", async () => {
  const { show } = await renderFor("mina", sheet());
  const release = service.hold("/api/messages/conversations/");
  await choose("# Thursday doubles");
  // Pressed while the first send is held, so it must not send anything.
  await choose("# Singles above 20");
  await show(sheet({ payload, visible: false }));
  await show(sheet());
  // The reopened sheet has a new picker, but the held send still blocks a second one. That is why
  // a single message is expected at the end.
  await choose("# Singles above 20");
  await arrive(release);
  expect(await screen.findByText("# Thursday doubles")).toBeOnTheScreen();
  expect(screen.queryByText(/^Sent to/)).toBeNull();
  expect(messages()).toHaveLength(1);
});

test("without a card it opens the conversation, unless it was closed meanwhile", async () => {
  const onOpenConversation = jest.fn();
  const start = (visible: boolean) => sheet({ visible, onOpenConversation });
  const { show } = await renderFor("mina", start(true));
  await choose("# Thursday doubles");
  expect(onOpenConversation).toHaveBeenCalledTimes(1);
  expect(onClose).toHaveBeenCalledTimes(1);
  // A squad's conversation id is already known, so opening it takes no request.
  expect(messages()).toEqual([]);

  // A player's conversation has to be asked for, which leaves time to close the sheet before the
  // id arrives.
  const release = service.hold("/api/messages/direct/");
  await search("dax");
  await choose("@dax");
  await show(start(false));
  await arrive(release);
  expect(messages()).toHaveLength(1);
  // Still the one call from the squad above: the late answer opens nothing.
  expect(onOpenConversation).toHaveBeenCalledTimes(1);
});
