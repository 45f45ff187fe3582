/*
 * Runs the inbox tools page in the whole app against a simulated service, as an administrator. The
 * helpers find fields by label and position, counted from 1, as the forms number themselves. Tests
 * act as a colleague by changing the service's world directly, behind the back of the page, and
 * then compare the screen, the stored records and the requests sent. They cover lost answers,
 * overlapping edits and deletions by others.
 */
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { queryClient } from "@/api/queryClient";
import { forgetDrafts } from "@/shell/keptDrafts";
import { instagramOf } from "../../../../../demo/world/instagram";
import { pace } from "../../../../../demo/world/pace";
import { openApp, press, sent, service } from "../../../../../test/openApp";

beforeEach(() => {
  // Drafts outlive the components that show them, so what one test typed could turn up in the
  // next.
  forgetDrafts();
  pace.factor = 0;
});

const instagram = () => instagramOf(service.world);
const repliesNow = () => instagram().savedReplies;

async function open() {
  await openApp("/control-panel?section=instagram", "admin");
  await press(/^Inbox tools /);
  await screen.findByText("Saved replies");
}

const fields = (label: string) => screen.findAllByLabelText(label);
const fieldOf = async (label: string, number: number) => {
  const field = (await fields(label))[number - 1];
  if (!field) throw new Error(`There is no ${label} ${number}`);
  return field;
};
/**
 * Typing adds to the text that is already there, which is why the tests below expect endings such
 * as "!" after the stored words.
 */
const write = async (label: string, number: number, text: string) =>
  userEvent.type(await fieldOf(label, number), text);

test("a reply that is created takes nothing of the others, and is created once", async () => {
  await open();
  const count = repliesNow().length;
  await press("New reply");
  await press("New reply");
  await write("Title", count + 1, "Parking");
  await write("Reply", count + 1, "Behind the house.");
  await write("Title", count + 2, "Lockers");
  // An unsaved change in a stored reply, which has to survive the reading of the list after the
  // creation.
  await write("Title", 1, "!");

  await press(`Create reply ${count + 1}`);
  await screen.findByText("Saved reply updated for the admin team.");
  expect(repliesNow().map(({ title }) => title)).toContain("Parking");
  // The created reply has moved from the drafts to the end of the stored ones. One more there and
  // one less here leaves "Lockers" at number count + 2.
  expect((await fields("Title")).map(({ props }) => props.value)).toEqual([
    "Opening hours!",
    ...repliesNow()
      .slice(1)
      .map(({ title }) => title),
    "Lockers",
  ]);

  await press(`Create reply ${count + 2}`);
  await screen.findByText("Each saved reply needs a title and message.");
  // The refusal happens in the form, so the only request is still the one for "Parking".
  expect(sent(/^POST .*saved-replies/)).toHaveLength(1);

  const { promise, resolve } = Promise.withResolvers<void>();
  // The answer is lost, and the list that would tell comes late.
  await write("Reply", count + 2, "Free.");
  // The service creates the reply but answers with an error, so the form has to look at the list
  // to learn that it worked.
  service.next("POST /api/instagram/saved-replies", { status: 502, afterwards: true });
  service.next("GET /api/instagram/saved-replies", { until: promise });
  await press(`Create reply ${count + 2}`);
  // As long as the list is held back, the outcome is open and the fields stay locked.
  expect((await fieldOf("Title", count + 2)).props.editable).toBe(false);
  await act(async () => resolve());
  await screen.findByRole("button", { name: `Save changes to reply ${count + 2}` });
  // One request for each of the two replies: looking for the lost one didn't send it a second
  // time.
  expect(sent(/^POST .*saved-replies/)).toHaveLength(2);
  expect(screen.queryByRole("button", { name: /^Create reply/ })).toBeNull();
});

test("two administrators change different parts of a reply", async () => {
  await open();
  await write("Reply", 1, " Come by!");
  const [reply] = repliesNow();
  const before = reply?.content;
  // A colleague's new title, which the page hasn't read when it saves its own change of the
  // content.
  Object.assign(reply ?? {}, { title: "When we’re open" });
  await press("Save changes to reply 1");
  await screen.findByText("Saved reply updated for the admin team.");
  expect(reply).toMatchObject({ title: "When we’re open", content: `${before} Come by!` });

  await write("Reply", 2, "?");
  await press("Discard changes to reply 2");
  await press("Discard");
  await waitFor(async () =>
    expect((await fieldOf("Reply", 2)).props.value).toBe(repliesNow()[1]?.content),
  );

  await press("Delete reply 1");
  await press("Confirm");
  await screen.findByText("Saved reply deleted.");
  expect(repliesNow()).not.toContain(reply);
  // The next reply has moved up and is now number 1.
  expect((await fieldOf("Title", 1)).props.value).toBe(repliesNow()[0]?.title);
});

test("what is typed for a reply stays when a colleague deletes the reply", async () => {
  await open();
  const count = repliesNow().length;
  await write("Reply", 1, " Come by!");
  repliesNow().shift();
  await act(() => queryClient.refetchQueries());
  const replies = () => screen.getAllByLabelText("Reply").map(({ props }) => props.value);
  // With the stored reply gone, the form with the typed text moves to the end of the list. The
  // count stays the same, one stored reply less and one kept, so its number below is count.
  await waitFor(() => expect(replies().at(-1)).toMatch(/Come by!$/));
  await press(`Save changes to reply ${count}`);
  await screen.findByText(/^This has been deleted meanwhile/);
  await press(`Discard changes to reply ${count}`);
  await press("Discard");
  // Without unsaved changes there is no reason to keep the form, and only the stored replies are
  // left.
  await waitFor(() => expect(replies()).toHaveLength(count - 1));
});

test("saving a question leaves the menu as a colleague has made it meanwhile", async () => {
  await open();
  const profile = instagram().connection?.business.profile;
  if (!profile) throw new Error("No account is connected");
  await write("Question 1", 1, "!");
  await press("Add question");

  // Unsaved edits wait for a look at another workspace.
  await press("Connection", "tab");
  await press("Inbox tools", "tab");
  // The third question is the blank one just added. Finding it shows that edits outlast the change
  // of workspace.
  await fieldOf("Question 3", 1);

  const menu = [{ type: "postback" as const, title: "New", payload: "NEW" }];
  profile.persistent_menu = menu;
  await press("Save inbox tools");
  await screen.findByText("Instagram inbox tools updated.");
  const [starter, ...others] = profile.ice_breakers;
  // A single request with the edited question, without the blank one, and with the colleague's
  // menu instead of the one that the page had loaded.
  expect(sent(/^PUT/)).toEqual([
    [
      "PUT /api/instagram/messaging-profile",
      {
        ice_breakers: [{ ...starter, question: `${starter?.question}!` }, ...others],
        persistent_menu: menu,
      },
    ],
  ]);
  expect(await fields("Label")).toHaveLength(1);
  expect(screen.queryByLabelText("Question 3")).toBeNull();
});

test("questions that a colleague has changed, too, are left alone until that is seen", async () => {
  await open();
  const business = instagram().connection?.business;
  if (!business) throw new Error("No account is connected");
  // Keeps the save unanswered until finish is called, so that typing can go on during it.
  const finish = service.hold("PUT /api/instagram/messaging-profile");
  await write("Question 1", 1, "!");
  await press("Save inbox tools");
  // Begins where the save ends.
  await write("Question 1", 1, "?");
  await act(async () => finish());
  await press("Save inbox tools");
  await screen.findByText("Instagram inbox tools updated.");
  // Both characters arrived: the "?" typed during the first save remained an edit and went out
  // with the second.
  expect(business.profile.ice_breakers[0]?.question).toMatch(/!\?$/);

  await write("Question 1", 1, "!");
  // This time both sides change the same list, so neither version can simply be kept beside the
  // other.
  business.profile.ice_breakers = [{ question: "New", payload: "NEW" }];
  await press("Save inbox tools");
  await screen.findByText(/^The same has been changed/);
  // The colleague's single question is still stored, so the refused save has overwritten nothing.
  expect(business.profile.ice_breakers).toHaveLength(1);
  await press("Discard changes to inbox tools");
  await press("Discard");
  await waitFor(async () => expect((await fieldOf("Question 1", 1)).props.value).toBe("New"));
});
