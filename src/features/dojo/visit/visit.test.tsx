/*
 * Plays the visit application through the opened app as a newcomer, against a test service whose
 * next answer can be planned. Each planned answer has to be queued before the press or the opening
 * that will meet it. The administrator acts directly on the service's world, so the page learns of
 * a decision only when its query is fetched again.
 */
import { act, screen } from "@testing-library/react-native";
import { queryClient } from "@/api/queryClient";
import { links } from "@/shell/links";
import { applicationsOf } from "../../../../demo/world/venue/applications";
import { account, openApp, press, sent, service, type } from "../../../../test/openApp";

const send = "POST /api/venue-access/applications";
const when = /^e.g. Saturday/;

/** An administrator decides, and the page reads anew. */
async function decide(approve: boolean, note?: string) {
  const { latestOf, decide } = applicationsOf(service.world);
  const application = latestOf(account("newcomer"));
  if (application) decide(application, approve, note);
  // The decision changes only the service's world; without this refetch the page would go on
  // showing the answer it has cached.
  await act(() => queryClient.refetchQueries({ queryKey: ["visit-application"] }));
}

test("a newcomer applies, is declined, applies again and is approved", async () => {
  await openApp(links.visit(), "newcomer");
  await type(when, " Saturday ");
  // This 502 leaves no application behind, so the form stays and keeps the text exactly as typed,
  // spaces included.
  service.next(send, { status: 502 });
  await press("Send application");
  expect(await screen.findByText("Planned failure 502")).toBeOnTheScreen();
  expect(screen.getByPlaceholderText(when)).toHaveDisplayValue(" Saturday ");

  // Here the application does arrive and only its answer is lost: the page finds it and shows it
  // as sent, with "Saturday" trimmed in the body.
  service.next(send, { status: 502, afterwards: true });
  await press("Send application");
  expect(await screen.findByText(/either way \(you asked about Saturday\)\.$/)).toBeOnTheScreen();
  expect(screen.queryByText("Apply to visit")).toBeNull();
  expect(sent(/^POST .*applications/).at(-1)?.[1]).toEqual({
    venue_slug: "london-corvane",
    experience: "",
    preferred_date: "Saturday",
    message: "",
  });

  await decide(false, "Closed on Saturday");
  expect(await screen.findByText(/wasn't approved — "Closed on Saturday"\. You/)).toBeOnTheScreen();
  expect(screen.getByPlaceholderText(when)).toHaveDisplayValue("");
  await press("Send application");
  expect(await screen.findByText(/either way\.$/)).toBeOnTheScreen();

  // Counted before the decision, because approval must bring exactly one further read of the
  // account.
  const reads = sent(/auth\/me/).length;
  await decide(true);
  expect(await screen.findByText(/^You're approved/)).toBeOnTheScreen();
  expect(sent(/auth\/me/)).toHaveLength(reads + 1);
});

test("an application from another phone isn't taken for the one that got lost", async () => {
  await openApp(links.visit(), "newcomer");
  await type(when, "Saturday");
  const monday = { experience: "", preferred_date: "Monday", message: "" };
  // Applied behind the page's back, so the form is still open when Saturday is sent and fails. The
  // page then finds Monday's application, and must keep Saturday in the form because that one
  // never arrived.
  applicationsOf(service.world).apply(account("newcomer"), monday);
  service.next(send, { status: 502 });
  await press("Send application");
  expect(await screen.findByText(/you asked about Monday/)).toBeOnTheScreen();
  await decide(false);
  expect(await screen.findByPlaceholderText(when)).toHaveDisplayValue("Saturday");
});

test("nothing is sent before it is known whether somebody has applied", async () => {
  // Three failures are queued so that repeated reads fail as well; after a single one, a second
  // attempt could succeed and enable the button.
  for (let tries = 0; tries < 3; tries++) {
    service.next("/api/venue-access/applications/mine", { status: 400 });
  }
  await openApp(links.visit(), "newcomer");
  const failure = /^Could not check your application status/;
  expect(await screen.findByText(failure, {}, { timeout: 5000 })).toBeOnTheScreen();
  expect(screen.getByRole("button", { name: "Send application" })).toBeDisabled();
});
