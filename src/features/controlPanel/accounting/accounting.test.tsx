/*
 * Runs the accounting section inside the whole app, against a service whose answers can be made to
 * fail, wait or get lost. Most of the tests ask what remains on screen after such an answer, and
 * whether an entry or member was booked exactly once. `service.next` has to be called before the
 * press that causes the request, while `service.hold` keeps an answer back until the function it
 * returns is called. Some tests alter the demo world directly, in the place of a colleague.
 */
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { queryClient } from "@/api/queryClient";
import type { AccountingMonth } from "@/api/records/accounting";
import { changeSession } from "@/api/session";
import { writtenMonth } from "@/lib/time/dates";
import { shiftMonth } from "@/lib/time/months";
import { ukTodayKey } from "@/lib/time/venueClock";
import { share } from "@/platform/share";
import { toast } from "@/platform/toast";
import { openPath } from "@/shell/openPath";
import { openDialogs } from "@/ui/dialogs";
import { createAsk } from "../../../../demo/ask";
import { blankEntry } from "../../../../demo/world/venue/bookkeeping";
import { booksOf } from "../../../../demo/world/venue/books";
import { pressLast } from "../../../../test/lostAnswers/loseAnswers";
import { openApp, press, sent, service, type } from "../../../../test/openApp";

const page = "/control-panel?section=accounting";
const books = "/api/accounting/london-corvane";
const description = "What was this payment for?";

/**
 * Only `retry` is replaced; the app's other query defaults stay. With retries, a planned failure
 * would be followed by a successful read before the test could see it.
 */
const { queries } = queryClient.getDefaultOptions();
beforeEach(() => queryClient.setDefaultOptions({ queries: { ...queries, retry: false } }));

const button = (name: string | RegExp) => screen.getByRole("button", { name });
/**
 * The description field exists only in the entry form, so its absence stands for a closed form.
 */
const expectClosed = () =>
  waitFor(() => expect(screen.queryByPlaceholderText(description)).toBeNull());

// Covers the worst order of events: the payment is saved, but the roster still shows the old sum
// and invites a second one.
test("a payment is booked once, although the month can’t be read after it", async () => {
  await openApp(page, "bellhop");
  await press(/^Members/, "tab");
  await press("Record payment of mossy");
  const amount = await screen.findByDisplayValue("60.00");
  await userEvent.clear(amount);
  await userEvent.type(amount, "62,50");
  // The payment begins with a read.
  service.next(`GET ${books}`, {});
  // Planned answers are used up in order. The empty plan lets the first read through, so this
  // failure meets the read after the save.
  service.next(`GET ${books}`, { status: 500 });
  await press("Record entry");

  // Both messages have to be there: the save succeeded, and the read after it didn't.
  expect(await screen.findByText("Planned failure 500")).toBeOnTheScreen();
  expect(screen.getByText("Saved.")).toBeOnTheScreen();
  expect(screen.queryByPlaceholderText(description)).toBeNull();
  await press(/^Members/, "tab");
  // Only the member whose payment isn't shown yet is locked; the next line makes sure that the
  // others aren't.
  expect(button("Record payment of mossy")).toBeDisabled();
  expect(button("Record payment of holly_golightfoot")).toBeEnabled();
  await press("Try again");
  await waitFor(() => expect(button("Record payment of mossy")).toBeEnabled());
  expect(screen.getByText("£62.50")).toBeOnTheScreen();
  // The first request that was sent counts. "62,50" was typed with a comma and has to arrive as
  // 6250 pence.
  const [, body] = sent(/^POST .*entries/)[0] ?? [];
  expect(body).toMatchObject({ amount_pence: 6250, payment_method: "bank_transfer" });

  // After a successful read, a later failure must not bring back the "Saved." of a payment long
  // since shown.
  service.next(`GET ${books}`, { status: 500 });
  await press("Refresh");
  expect(await screen.findByText("Planned failure 500")).toBeOnTheScreen();
  expect(screen.queryByText("Saved.")).toBeNull();
});

test("an entry of which nobody can tell whether it was recorded is looked for before it is sent again", async () => {
  await openApp(page, "admin");
  await press("Add entry");
  await type("0.00", "8");
  await type(description, "Chalk");
  // `afterwards` lets the service record the entry before it answers 504, so the entry exists
  // although the app is told of a failure.
  service.next(`POST ${books}/entries`, { status: 504, afterwards: true });
  // The look into the ledger fails as well, which leaves the app unable to tell and makes it keep
  // the form.
  service.next(`GET ${books}`, { status: 500 });
  await press("Record entry");
  await screen.findByText("It may have been recorded. Check the ledger before you save it again.");
  expect(screen.getByDisplayValue("Chalk")).toBeOnTheScreen();
  await press("Record entry");
  await expectClosed();
  // The second press finds the entry in the ledger and closes the form. Still one POST: the entry
  // was not sent again.
  expect(sent(/^POST .*entries/)).toHaveLength(1);
});

// The counterpart of the test above: once the doubtful entry is given up, the same words typed
// again mean a new entry, and it has to be sent.
test("an entry that was looked for in the ledger and given up isn’t taken for an equal one after it", async () => {
  await openApp(page, "admin");
  const record = async () => {
    await type("0.00", "8");
    await type(description, "Chalk");
    await press("Record entry");
  };
  // Two ways of giving up: closing the form and opening it again, or emptying the fields while it
  // stays open. Both must end the search for the old entry.
  const giveUp = {
    async byCancelling() {
      await press("Cancel");
      await pressLast("Add entry");
    },
    async byEmptying() {
      await userEvent.clear(screen.getByPlaceholderText("0.00"));
      await userEvent.clear(screen.getByPlaceholderText(description));
    },
  };
  for (const [index, way] of Object.values(giveUp).entries()) {
    await pressLast("Add entry");
    service.next(`POST ${books}/entries`, { status: 504, afterwards: true });
    service.next(`GET ${books}`, { status: 500 });
    await record();
    await screen.findByText(/^It may have been recorded/);
    await way();
    await record();
    await expectClosed();
    // Each round sends two, the one whose answer was lost and the one typed anew, and the requests
    // add up over the rounds: 2 for index 0 and 4 for index 1.
    expect(sent(/^POST .*entries/)).toHaveLength(2 * index + 2);
  }
});

test("a form without a letter in it closes with the panel, unless it is being saved", async () => {
  // Opening another section by its path takes the panel's accounting away. The waits for a text of
  // each page make sure that the change has really happened.
  const leaveAndReturn = async () => {
    await act(async () => openPath("/control-panel?section=vouchers"));
    await screen.findByText("Issue a voucher");
    await act(async () => openPath(page));
    await screen.findByText("Corvane accounting");
  };
  await openApp(page, "admin");
  await press("Add entry");
  await screen.findByPlaceholderText(description);
  await leaveAndReturn();
  expect(screen.queryByPlaceholderText(description)).toBeNull();

  // A member's payment is filled in by the app, so here too nobody has typed a letter. What keeps
  // this form is the save in progress.
  await press(/^Members/, "tab");
  await press("Record payment of mossy");
  // The answer is held until `refuse` is called, so leaving and returning falls within the save.
  // The 400 then has to show in the form that was kept.
  const refuse = service.hold(`POST ${books}/entries`, { status: 400, body: { error: "Closed" } });
  await press("Record entry");
  await leaveAndReturn();
  expect(await screen.findByPlaceholderText(description)).toBeOnTheScreen();
  await act(async () => refuse());
  await screen.findByText("Closed");
  await press("Cancel");
});

test("how a save has ended shows to whoever has come back meanwhile", async () => {
  await openApp(page, "admin");
  await press("Add entry");
  await type("0.00", "8");
  await type(description, "Chalk");
  // The first round ends in a 504, the second in an ordinary answer, as `undefined` plans no
  // failure. The same draft serves both, since a failed save leaves it in the form.
  for (const failure of [{ status: 504 }, undefined]) {
    const answer = service.hold(`POST ${books}/entries`, failure);
    await press("Record entry");
    // Goes to the vouchers and back while the answer is still held, so the form that started the
    // save is no longer the one on screen.
    for (const section of [/^Vouchers/, /^Dojo accounting/]) {
      await press(/^Workspace/);
      await press(section);
    }
    expect(await screen.findByDisplayValue("Chalk")).toBeOnTheScreen();
    await act(async () => answer());
    if (!failure) continue;
    // A length of one also catches a message reported twice, by the form that was left and by the
    // new one.
    expect(await screen.findAllByText(/No answer came, so this may have been/)).toHaveLength(1);
    await press("OK");
  }
  await expectClosed();
});

// After a failure the app may look for its entry in the ledger. Description and date are equal
// here, so the member has to be compared too.
test("a failed payment isn’t taken for a colleague’s, which reads the same but is another member’s", async () => {
  await openApp(page, "admin");
  await press(/^Members/, "tab");
  await press("Record payment of holly_golightfoot");
  const today = ukTodayKey();
  // The colleague's entry goes straight to the service, after the form was opened, so the roster
  // on screen doesn't know of it.
  await createAsk(service)(`${books}/entries`, "frontdesk", "POST", {
    ...blankEntry,
    direction: "income",
    category: "membership",
    amount_pence: 11_000,
    occurred_on: today,
    member_id: booksOf(service.world).members.find((each) => each.display_name === "okonkwo")?.id,
    description: `${writtenMonth(today.slice(0, 7))} membership`,
  });
  // Without `afterwards` nothing is recorded, so the only matching row is the colleague's and the
  // failure has to be reported.
  service.next(`POST ${books}/entries`, { status: 502 });
  await press("Record entry");
  expect(await screen.findByText("Planned failure 502")).toBeOnTheScreen();
  await press("Cancel");
  expect(screen.queryByText("Planned failure 502")).toBeNull();
});

// Two malformed answers: one in the chart's history, which must not stop the page from opening,
// and one without a ledger, which must not pass for a ledger without the entry.
test("an answer without its ledger tells nothing, and one odd month of the chart is left out", async () => {
  const ask = createAsk(service);
  const { answer } = await ask<AccountingMonth>(books, "admin");
  // The real answer with an empty month put before a good one. Reaching the ledger tab shows that
  // the page was drawn in spite of it.
  service.next(`GET ${books}`, {
    status: 200,
    body: { ...answer, history: [{}, answer.history[0]] },
  });
  await openApp(page, "admin");
  await press(/^Ledger/, "tab");
  service.next(`DELETE ${books}`, { status: 502 });
  service.next(`GET ${books}`, {});
  // An entry missing from a proper ledger would mean that it was voided. `null` proves nothing, so
  // the user has to be told that no answer came.
  service.next(`GET ${books}`, { status: 200, body: { ...answer, ledger: null } });
  await press(/^Void Electricity/);
  await press("Confirm");
  await screen.findByText(/^No answer came/);
});

test("an entry that a colleague has moved to the month before is amended there", async () => {
  await openApp(page, "admin");
  await press(/^Ledger/, "tab");
  await press(/^Edit Electricity/);
  await type("Optional context for the owners", "Twice the usual");
  // This is the demo world's own object, not a copy. Changing it below changes what the service
  // answers, and the last check reads the result from it.
  const entry = booksOf(service.world).entries.findLast(
    (each) => each.description === "Electricity",
  );
  // Day 28 exists in every month, so the date is valid wherever the test runs: from "2025-03" it
  // becomes "2025-02-28".
  const moved = `${shiftMonth(ukTodayKey().slice(0, 7), -1)}-28`;
  Object.assign(entry ?? {}, { occurred_on: moved });
  await press("Save amendment");
  await expectClosed();
  // The form was opened with the old date, yet only the note was typed. The amendment must not
  // move the entry back.
  expect(entry).toMatchObject({ occurred_on: moved, note: "Twice the usual" });
  // The shown month doesn't have it.
  expect(toast).toHaveBeenCalledWith("Saved.");
});

test("a new member is on the roster once, although the answer was lost", async () => {
  await openApp(page, "admin");
  await press(/^Members/, "tab");
  await press("Add member");
  // The service links the account of that name.
  await userEvent.type(await screen.findByLabelText("Display name"), "newcomer");
  // The member is created, then the answer is lost. A second attempt would put the same name on
  // the roster twice.
  service.next(`POST ${books}/members`, { status: 502, afterwards: true });
  // Two buttons have this name, one in the form and one above the list. The form is drawn first,
  // so the first is the one that saves.
  const [add] = screen.getAllByRole("button", { name: "Add member" });
  await userEvent.press(add as never);
  expect(await screen.findAllByText("newcomer")).toHaveLength(1);
});

// Follows one draft through a failed change of month, a successful one, another section and a
// cancelled question. Only the confirmed discard may remove it.
test("a half-typed entry stays as it was begun, until another one is", async () => {
  const today = ukTodayKey();
  const earlier = writtenMonth(shiftMonth(today.slice(0, 7), -1));
  await openApp(page, "admin");
  await press("Add entry");
  await type(description, "Half a");
  // Lets the first step to the previous month fail, so that the draft is also tested with a month
  // that can't be read.
  service.next(`GET ${books}`, { status: 400 });
  await press("Previous month");
  await screen.findByText("Planned failure 400");
  await press("This month");
  await press("Previous month");
  await screen.findByText(earlier);
  expect(screen.getByDisplayValue("Half a")).toBeOnTheScreen();

  await act(async () => openPath("/control-panel?section=vouchers"));
  await screen.findByText("Issue a voucher");
  await act(async () => openPath(page));
  expect(await screen.findByDisplayValue("Half a")).toBeOnTheScreen();
  // The date is still today's, although the previous month is shown: changing the month must not
  // fill in its last day.
  expect(screen.getByDisplayValue(today)).toBeOnTheScreen();

  await press("Overview", "tab");
  await press("Add entry");
  // Beginning another entry would overwrite the draft, so the app asks first. "Cancel" must leave
  // it untouched.
  await screen.findByText("Discard changes?");
  await press("Cancel");
  await press(/^Ledger/, "tab");
  expect(screen.getByDisplayValue("Half a")).toBeOnTheScreen();
  // The ledger has an "Add entry" of its own, so the name alone is ambiguous there; the first is
  // the one at the top of the page.
  await userEvent.press(screen.getAllByRole("button", { name: "Add entry" })[0] as never);
  await press("Discard");
  expect(screen.queryByDisplayValue("Half a")).toBeNull();
});

test("only what was typed before the panel was opened counts as earlier", async () => {
  await openApp(page, "admin");
  await press(/^Ledger/, "tab");
  await press(/^Edit Electricity/);
  await type("Optional context for the owners", "Twice the usual");
  // Changing the month within the panel keeps the form, and the draft doesn't count as earlier by
  // that.
  await press("Previous month");
  expect(await screen.findByDisplayValue("Twice the usual")).toBeOnTheScreen();
  expect(screen.queryByText("Unsaved changes from earlier.")).toBeNull();

  await act(async () => openPath("/control-panel?section=vouchers"));
  await screen.findByText("Issue a voucher");
  await act(async () => openPath(page));
  // Leaving the section and coming back does make it earlier, and then the notice appears.
  await screen.findByText("Unsaved changes from earlier.");
  await press("Discard them");
  await press("Discard");
  // The form stays open after the discard. What is typed from here on is new again, so the notice
  // must not return with the next change of month.
  await type("Optional context for the owners", "Half the usual");
  await press("Previous month");
  expect(await screen.findByDisplayValue("Half the usual")).toBeOnTheScreen();
  expect(screen.queryByText("Unsaved changes from earlier.")).toBeNull();
});

test("the workbook is fetched with the token, and handed to nobody else", async () => {
  // Starts with a refused download: the status alone must lead to the dialog, without a file being
  // handed on.
  const download = jest.spyOn(share, "download").mockResolvedValue({ status: 401, uri: "" });
  const file = jest.spyOn(share, "file").mockResolvedValue();
  await openApp(page, "admin");
  await press("Excel");
  await waitFor(() =>
    expect(openDialogs.get()).toMatchObject([
      { title: "Could not build the workbook", message: "Download failed (401)" },
    ]),
  );
  await press("OK");
  // The second argument, the file's name, is skipped. The token travels in the header and isn't
  // part of the address, which ends in the file's name.
  const [url, , headers] = download.mock.lastCall ?? [];
  expect(url).toMatch(/london-corvane\/export\.xlsx$/);
  expect(headers?.Authorization).toMatch(/^Bearer demo-/);

  download.mockResolvedValue({ status: 200, uri: "file:books" });
  await press("Excel");
  await waitFor(() => expect(file).toHaveBeenCalledTimes(1));

  // A download that ends when the test says so, to let the session change while it is under way.
  const slow = Promise.withResolvers<{ status: number; uri: string }>();
  download.mockReturnValue(slow.promise);
  await press("Excel");
  await act(async () => {
    changeSession("of somebody else");
    slow.resolve({ status: 200, uri: "file:books" });
  });
  // Still the one call from before: the workbook fetched for the former user wasn't shared. The
  // empty list of dialogs shows that no failure was reported either.
  expect(file).toHaveBeenCalledTimes(1);
  expect(openDialogs.get()).toEqual([]);
});
