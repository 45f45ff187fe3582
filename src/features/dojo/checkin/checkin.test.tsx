/*
 * Runs the app against a simulated service and checks what the screen shows, what was sent and
 * what the service has on record. `service.next` plans the answer to a coming request, and
 * `service.hold` keeps one waiting until the function it returns is called. Changes made straight
 * through `visitsOf(service.world)` play the part of another phone or of the staff, so the app
 * learns of them only by reading again.
 */
import { onlineManager } from "@tanstack/react-query";
import { act, screen, waitFor, within } from "@testing-library/react-native";
import { AccessibilityInfo } from "react-native";
import { queryClient } from "@/api/queryClient";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { cabinets } from "../../../../demo/world/venue/venue";
import { visitsOf } from "../../../../demo/world/venue/visits";
import { account, openApp, press, sent, service } from "../../../../test/openApp";

const [first, second] = cabinets;
/**
 * The bodies of the check-in requests sent so far, with the latest at the end.
 */
const checkins = () => sent(/checkins\/checkin$/).map(([, body]) => body);
/**
 * Asks the simulated venue and not the screen, so a test can tell whether a visit has really
 * ended. Undefined means that the account has no open visit.
 */
const cabinetOf = (name: string) => visitsOf(service.world).openOf(account(name))?.cabinet;
const open = (username = "mina") => openApp(links.checkIn(), username);

test("a member checks in, moves to another cabinet and checks out", async () => {
  await open();
  expect(await screen.findByText("8 players here")).toBeOnTheScreen();
  await press("Corvane LX 1, 2 players");
  expect(await screen.findByText("You'll be checked in at Corvane LX 1.")).toBeOnTheScreen();
  await press("Confirm");
  expect(await screen.findByText("At Corvane LX 1")).toBeOnTheScreen();
  expect(screen.getByText("since just now")).toBeOnTheScreen();
  expect(await screen.findByText("9 players here")).toBeOnTheScreen();
  // A user's own check-in carries a session id that isn't empty and no `user_id`. Comparing the
  // whole list also proves that one press of "Confirm" sent one request.
  expect(checkins()).toEqual([
    { venue_id: 4, machine_id: first.id, client_session_id: expect.stringMatching(/./) },
  ]);

  // A member's own cabinet is disabled for them, so this press must not bring up the question.
  await press("Corvane LX 1, you’re here");
  expect(screen.queryByText("Confirm")).toBeNull();
  await press(/^Corvane LX 2/);
  expect(
    await screen.findByText(
      "Active session found — this will check you out from Corvane LX 1 first.",
    ),
  ).toBeOnTheScreen();
  await press("Confirm");
  expect(await screen.findByText("At Corvane LX 2")).toBeOnTheScreen();

  await press("Check out");
  expect(await screen.findByText("Tap a machine to check in.")).toBeOnTheScreen();
  expect(cabinetOf("mina")).toBeUndefined();
  // One request for the whole test: the move from LX 1 to LX 2 sent no check-out of its own. The
  // body is empty because the user ends their own visit.
  expect(sent(/checkins\/checkout$/).map(([, body]) => body)).toEqual([{}]);
  const said = jest.mocked(AccessibilityInfo.announceForAccessibility).mock.calls.flat();
  expect(said).toEqual(expect.arrayContaining(["Checked in at Corvane LX 2", "Checked out"]));
});

test("an administrator checks others in and out", async () => {
  await open("admin");
  const choose = async (name: string) => {
    await press(/CHECKING IN/);
    await press(name);
  };
  await press("Corvane LX 1, 2 players");
  await choose("@brickfoot");
  await press("Confirm");
  expect(
    await screen.findByText("@brickfoot needs a day pass or a membership to check in."),
  ).toBeOnTheScreen();
  await choose("@mina");
  expect(screen.queryByText(/needs a day pass/)).toBeNull();
  // The belt in this answer is Mina's, not the administrator's. `useCheckIn` has to drop it, which
  // the check for "Mina’s belt" below confirms.
  service.next("POST /api/checkins/checkin", {
    status: 200,
    afterwards: true,
    body: { loyalty: { belt: { name: "Mina’s belt" }, visits: 1, progress: 0 } },
  });
  // With the next read of the floor held back, Mina's line can only come from the entry that
  // `showOnFloor` put into the cache.
  const answerFloor = service.hold("GET /api/checkins/active/");
  await press("Confirm");
  await press("Check mina out of Corvane LX 1");
  expect(screen.queryByText(/Mina’s belt/)).toBeNull();
  await act(async () => answerFloor());
  // Somebody else's check-in names them in `user_id` and leaves the session id empty, since that
  // id belongs to the user's own phone.
  expect(checkins().at(-1)).toEqual({
    venue_id: 4,
    machine_id: first.id,
    client_session_id: "",
    user_id: account("mina").id,
  });
  // The press on the mark has only opened the question, so the visit must still be on record. It
  // ends with the "Check out" that follows.
  expect(cabinetOf("mina")).toBe(first);

  await press("Check out");
  expect(await screen.findByText("8 players here")).toBeOnTheScreen();
  expect(cabinetOf("mina")).toBeUndefined();
  // Whoever was chosen stays so for the next cabinet.
  await press("Corvane LX 2, 6 players");
  expect(await screen.findByText("@mina will be checked in at Corvane LX 2.")).toBeOnTheScreen();
});

test("a voucher from a check-in goes once the till has redeemed it", async () => {
  await open();
  await screen.findByText("See the full ladder →");
  const loyalty = {
    belt: { name: "White Belt" },
    visits: 1,
    rewards_ready: [{ id: "a1b2c3d4", kind: "guest_pass" }],
    newly_awarded: ["white"],
  };
  // The answer brings a voucher with the id "a1b2c3d4", of which the screen shows the first six
  // characters in capitals: "A1B2C3".
  service.next("POST /api/checkins/checkin", { status: 200, afterwards: true, body: { loyalty } });
  // Holding this read keeps the voucher on the screen long enough to be seen. Once the read is let
  // through, its answer has no such voucher and the code must go, while "BELT UP" stays.
  const answerStanding = service.hold("GET /api/checkins/loyalty/me");
  await press("Corvane LX 1, 2 players");
  await press("Confirm");
  expect(await screen.findByText("A1B2C3")).toBeOnTheScreen();
  await act(async () => answerStanding());
  await waitFor(() => expect(screen.queryByText("A1B2C3")).toBeNull());
  expect(screen.getByText("BELT UP")).toBeOnTheScreen();
});

test("a new belt also shows if the last one couldn't be read", async () => {
  // Plans one failure for each of the three attempts to read the standing.
  for (const _ of "123") service.next("/api/checkins/loyalty/me", { status: 502 });
  await open();
  // Waits until all three attempts have been made, so that no planned failure is left over and no
  // standing is known when the check-in starts. The longer timeout leaves room for the pauses
  // between attempts.
  await waitFor(() => expect(sent(/loyalty/)).toHaveLength(3), { timeout: 8_000 });
  const loyalty = { belt: { name: "White Belt" }, visits: 1, newly_awarded: ["white"] };
  service.next("POST /api/checkins/checkin", { status: 200, afterwards: true, body: { loyalty } });
  // This read is never let through, so "BELT UP" can only come from the answer to the check-in.
  service.hold("GET /api/checkins/loyalty/me");
  await press("Corvane LX 1, 2 players");
  await press("Confirm");
  expect(await screen.findByText("BELT UP")).toBeOnTheScreen();
});

test("a cabinet's code works each time it is scanned, except on that cabinet", async () => {
  const code = `${links.checkIn()}?venue=${VENUE_SLUG}&machine=2`;
  const question = "You'll be checked in at Corvane LX 2.";
  await openApp(code, "mina");
  expect(await screen.findByText(question)).toBeOnTheScreen();
  await press("Cancel");
  // The very same path again, after a "Cancel": a code must not count as used up.
  await act(async () => openPath(code));
  expect(await screen.findByText(question)).toBeOnTheScreen();
  await press("Confirm");
  expect(await screen.findByText("At Corvane LX 2")).toBeOnTheScreen();
  // The member is on this cabinet now, so the scan asks nothing. The parameters must still leave
  // the address, as the checks below show.
  await act(async () => openPath(code));
  expect(screen.queryByText("Confirm")).toBeNull();
  expect(screen).toHavePathname(links.checkIn());
  expect(screen).toHaveSearchParams({});

  // Closing time: the app was asleep, and still shows the visit.
  visitsOf(service.world).checkOut(account("mina"));
  // The visit ended without the app's knowledge. The question can only appear if the scan doesn't
  // rely on the visit that is still shown.
  await act(async () => openPath(code));
  expect(await screen.findByText(question)).toBeOnTheScreen();
});

test("a member's second phone leaves alone what the first one does", async () => {
  // Marks the cached status as outdated and has it read again, which is how this phone hears of
  // visits begun on the other one.
  const readStatus = () =>
    act(async () => queryClient.invalidateQueries({ queryKey: ["checkin-status"] }));
  const { checkIn } = visitsOf(service.world);
  await open();
  await press("Corvane LX 1, 2 players");
  // The other phone checks in while the question is still open on this one. Once the status is
  // read, the question has to close by itself.
  checkIn(account("mina"), first);
  await readStatus();
  expect(await screen.findByText("At Corvane LX 1")).toBeOnTheScreen();
  expect(screen.queryByText("Confirm")).toBeNull();

  // Pressed offline, the check-out waits for the network. In the meantime the other phone moves to
  // the second cabinet, so the visit that was to be ended is no longer the current one and the new
  // one must survive.
  await act(async () => onlineManager.setOnline(false));
  await press("Check out");
  checkIn(account("mina"), second);
  await act(async () => onlineManager.setOnline(true));
  expect(await screen.findByText("At Corvane LX 2")).toBeOnTheScreen();
  expect(cabinetOf("mina")).toBe(second);

  // The same wait with no new visit in between: now the check-out has to go through.
  await act(async () => onlineManager.setOnline(false));
  await press("Check out");
  await act(async () => onlineManager.setOnline(true));
  expect(await screen.findByText("Tap a machine to check in.")).toBeOnTheScreen();
  expect(cabinetOf("mina")).toBeUndefined();
});

test("the floor and the member's own visit agree after the staff have ended it", async () => {
  const { checkIn, checkOut } = visitsOf(service.world);
  checkIn(account("mina"), first);
  await open();
  expect(await screen.findByText("At Corvane LX 1")).toBeOnTheScreen();
  expect(await screen.findByText("9 players here")).toBeOnTheScreen();
  checkOut(account("mina"));
  // Only the floor is read again here, not the user's status. The member's absence from the floor
  // must be enough to correct their own visit on the screen.
  await act(async () => queryClient.invalidateQueries({ queryKey: ["checkin-active"] }));
  expect(await screen.findByText("Tap a machine to check in.")).toBeOnTheScreen();
});

test("what was done counts as done, although its answer was lost", async () => {
  await open();
  await press("Corvane LX 1, 2 players");
  // Without `afterwards` the check-in isn't carried out, so the failure has to be shown. With it,
  // as in the next attempt, the visit begins and just the answer is lost. `recover` then finds the
  // member on the floor, and the check-in counts as done.
  service.next("POST /api/checkins/checkin", { status: 502 });
  await press("Confirm");
  expect(await screen.findByText("Planned failure 502")).toBeOnTheScreen();
  service.next("POST /api/checkins/checkin", { status: 502, afterwards: true });
  await press("Confirm");
  expect(await screen.findByText("At Corvane LX 1")).toBeOnTheScreen();
  expect(screen.queryByText("Planned failure 502")).toBeNull();
  // The same for the check-out: the status read by `recover` shows that the visit is over.
  service.next("POST /api/checkins/checkout", { status: 502, afterwards: true });
  await press("Check out");
  expect(await screen.findByText("Tap a machine to check in.")).toBeOnTheScreen();
});

test("a floor that couldn't be loaded isn't told as empty, and an odd visit can still be ended", async () => {
  // Without retries, the single planned failure below is enough to bring the floor into its error
  // state.
  queryClient.setDefaultOptions({
    queries: { ...queryClient.getDefaultOptions().queries, retry: false },
  });
  service.next("/api/checkins/active/", { status: 502 });
  // This visit has no `machine_id`, and its machine name is an object where text belongs. The
  // button for checking out must appear all the same.
  service.next("/api/checkins/my-status", {
    status: 200,
    body: { checked_in: true, checkin: { id: "1", machine_name: {} } },
  });
  await open();
  expect(await screen.findByRole("button", { name: "Check out" })).toBeOnTheScreen();
  expect(await screen.findByText("Could not load who is here.")).toBeOnTheScreen();
  // Neither a number of players nor the text of a free cabinet may show, because nobody knows yet
  // whether the cabinets are free.
  expect(screen.queryByText(/players here|ZEVO/)).toBeNull();
  await press("Try again");
  const cabinet = await screen.findByRole("button", { name: "Corvane LX 2, 6 players" });
  // Six players are two heads and a "+4".
  expect(within(cabinet).getByText("+4")).toBeOnTheScreen();
});
