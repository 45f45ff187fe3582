/*
 * Runs the groups page of the whole app as an admin against a demo service whose answers can be
 * held back or made to fail. Many of the tests use that to put a second action, or a change by a
 * colleague, between a request and its answer. They then compare what the screen says with what
 * the service's world holds. The first test needs no app and calls the helpers directly.
 */
import { act, fireEvent, screen, userEvent, waitFor } from "@testing-library/react-native";
import { queryClient } from "@/api/queryClient";
import { groupsOf, leave, membersOf } from "../../../../demo/world/groups";
import { account, openApp, press, sent, service } from "../../../../test/openApp";
import { popupSlides } from "./messages";
import { isHolder } from "./queries";

/**
 * Waiting for the count makes sure that the list has loaded before a test presses anything in it.
 */
const open = async () => {
  await openApp("/control-panel?section=groups", "admin");
  await screen.findByText("5 configured");
};

test("slides without any text aren't sent, and holders are known by ids of any kind", () => {
  const slides = [
    { title: " ", content: "\n" },
    { title: "", content: " Hi " },
  ];
  // The first slide is nothing but white space and goes away. The second stays without a heading,
  // since its content alone is enough.
  expect(popupSlides(slides)).toEqual([{ title: "", content: "Hi" }]);
  expect(isHolder({ id: 1, assigned_user_ids: [7] }, "7")).toBe(true);
  // A badge given to the whole group doesn't make each member a holder: only the list of assigned
  // ids counts.
  expect(isHolder({ id: 1, group_assigned: true }, "7")).toBe(false);
});

test("a late answer changes the group it was asked for, not the one that is shown by then", async () => {
  await open();
  // The answer waits until `answer()` is called, which leaves time to choose another group.
  const answer = service.hold("PUT /api/auth/admin/groups");
  await userEvent.press(await screen.findByRole("switch", { name: "Optimise" }));
  await press(/^Summer league/);
  expect(await screen.findByText("Summer league permissions")).toBeOnTheScreen();
  await act(async () => answer());
  expect(await screen.findByText("Granted optimise for Corvane.")).toBeOnTheScreen();
  // Summer league is shown by now, so its switch must not take over what was granted to Corvane.
  expect(await screen.findByRole("switch", { name: "Optimise" })).not.toBeChecked();
  // Looks at the stored account as well, because the banner alone wouldn't prove that the right
  // group was changed.
  expect(account("mina").feature_access).toMatchObject({ optimise: expect.anything() });
  await press(/^Corvane/);
  await waitFor(() => expect(screen.getByRole("switch", { name: "Optimise" })).toBeChecked());
});

test("after a lost answer a group isn't made twice, and a notice is told as perhaps sent", async () => {
  await open();
  // With `afterwards` the service does the work and then answers 502, so the group exists although
  // the panel gets an error.
  service.next("POST /api/auth/admin/groups", { status: 502, afterwards: true });
  await fireEvent.changeText(screen.getByLabelText("Name"), " Judges ");
  await press("Create group");
  expect(await screen.findByText("Group created.")).toBeOnTheScreen();
  // Finds the name without the spaces that were typed around it, and just once: the panel noticed
  // the new group instead of creating it again.
  expect(groupsOf(service.world).all.filter(({ name }) => name === "Judges")).toHaveLength(1);
  expect(await screen.findByText("Judges permissions")).toBeOnTheScreen();

  await fireEvent.changeText(await screen.findByLabelText("Title"), "Hello");
  // This first press is refused for want of a message. The list of sent requests at the end holds
  // a single one, so nothing went out here.
  await press("Send notification");
  await screen.findByText("Notification title and message are required.");
  await fireEvent.changeText(screen.getByLabelText("Message"), "See you there");
  service.next("POST /api/auth/admin/groups", { status: 502, afterwards: true });
  await press("Send notification");
  expect(await screen.findByText("It may have been sent.")).toBeOnTheScreen();
  // The text stays, as the admin may have to send it again.
  expect(screen.getByLabelText("Message")).toHaveDisplayValue("See you there");
  expect(sent(/notify$/)).toEqual([
    [expect.any(String), { title: "Hello", message: "See you there" }],
  ]);
});

test("Edit has typed text again, also after a failed save", async () => {
  await open();
  await press("Edit Open day crew");
  await fireEvent.changeText(screen.getByLabelText("Name"), "Crew of May");
  // Leaves the first form without saving. Its text has to wait there and not turn up in the form
  // of this group.
  await press("Edit Summer league");
  expect(screen.getByLabelText("Name")).toHaveDisplayValue("Summer league");
  await press("Edit Open day crew");
  expect(screen.getByLabelText("Name")).toHaveDisplayValue("Crew of May");

  await press("Edit Summer league");

  await fireEvent.changeText(screen.getByLabelText("Name"), "Winter league");
  // The failure is held back so that it arrives while the form of another group is open.
  const answer = service.hold("PUT /api/auth/admin/groups", { status: 500 });
  await press("Save group");
  await press("Edit Open day crew");
  await act(async () => answer());
  await press("Edit Summer league");
  expect(screen.getByLabelText("Name")).toHaveDisplayValue("Winter league");
});

test("what was done although its answer was lost isn't told as a failure", async () => {
  await open();
  // The work is done and its answer lost, as above, here for any method.
  const loseNext = (method: string) =>
    service.next(`${method} /api/auth/admin/groups`, { status: 502, afterwards: true });
  await press("Edit Summer league");
  await fireEvent.changeText(screen.getByLabelText("Name"), "Winter league");
  loseNext("PUT");
  await press("Save group");
  expect(await screen.findByText("Group updated.")).toBeOnTheScreen();
  expect(await screen.findByText("Winter league permissions")).toBeOnTheScreen();

  // A switch has no form, yet its lost answer has to be cleared up in the same way.
  loseNext("PUT");
  await userEvent.press(await screen.findByRole("switch", { name: "Check In" }));
  expect(await screen.findByText("Granted checkin for Winter league.")).toBeOnTheScreen();

  await press(/^Zudi Dozudez/);
  await press("Move to…");
  await press("Winter league");
  loseNext("POST");
  await press(/^Move @/);
  expect(await screen.findByText(/^Moved @/)).toBeOnTheScreen();
  // The chosen group had one member, so an empty list shows that the move took place.
  expect(await screen.findByText("No members in this group.")).toBeOnTheScreen();
});

test("a member whom a colleague has removed meanwhile isn't told as moved", async () => {
  await open();
  await press(/^Zudi Dozudez/);
  await press("Move to…");
  await press("Summer league");
  // Without `afterwards` the move isn't carried out, so the panel has to report a failure.
  const answer = service.hold("POST /api/auth/admin/groups", { status: 502 });
  await press(/^Move @/);
  const { world } = service;
  // Empties all the groups. The member is then gone from the old group but not in the new one
  // either, and being gone alone must not pass for a move.
  for (const group of groupsOf(world).all) {
    for (const each of membersOf(world, group)) leave(world, group, each);
  }
  await act(async () => answer());
  expect(await screen.findByText("Planned failure 502")).toBeOnTheScreen();
});

test("a form stays with its record while the list isn't known, and closes with another group", async () => {
  await open();
  await press("Edit Summer league");
  await press(/^Open day crew/);
  await press("Edit the badge Crew");
  await fireEvent.changeText(screen.getByLabelText("Badge name"), "Host");
  await press(/^Corvane/);
  // The badge form belonged to the group chosen before, so it's back to creating a badge.
  expect(await screen.findByText("Create group badge")).toBeOnTheScreen();

  const answer = service.hold("GET /api/auth/admin/groups");
  // Resetting drops the cached list, and the held request keeps it unknown while the form is
  // looked at.
  await act(async () => void queryClient.resetQueries({ queryKey: ["admin-groups"] }));
  await waitFor(() => expect(screen.queryByText("5 configured")).toBeNull());
  expect(screen.getByText("Edit group")).toBeOnTheScreen();
  expect(screen.getByLabelText("Name")).toHaveDisplayValue("Summer league");
  await act(async () => answer());
  expect(await screen.findByText("Edit group")).toBeOnTheScreen();
});

test("a form that was open for a deleted group doesn't come back while the list loads", async () => {
  await open();
  await press("Edit Summer league");
  await press("Delete Summer league");
  await press("Confirm");
  expect(await screen.findByText("Group deleted.")).toBeOnTheScreen();
  // A request still under way would blur the next step, which has to catch a new one.
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  const answer = service.hold("GET /api/auth/admin/groups");
  await act(async () => void queryClient.resetQueries({ queryKey: ["admin-groups"] }));
  await waitFor(() => expect(screen.queryByText("4 configured")).toBeNull());
  // An empty name shows the form for a new group. The deleted one must not return just because the
  // list can't yet say that it's gone.
  expect(screen.getByLabelText("Name")).toHaveDisplayValue("");
  await act(async () => answer());
});

test("no group takes the place of one that a colleague has deleted", async () => {
  await open();
  await press(/^Summer league/);
  await fireEvent.changeText(await screen.findByLabelText("Title"), "Finals");
  const { all } = groupsOf(service.world);
  // Takes the group out of the service's world directly, so the panel learns of it only by
  // fetching again.
  all.splice(
    all.findIndex(({ name }) => name === "Summer league"),
    1,
  );
  await act(async () => void queryClient.invalidateQueries());
  expect(await screen.findByText("4 configured")).toBeOnTheScreen();
  expect(screen.queryByLabelText("Title")).toBeNull();
  await press(/^Corvane/);
  // The notice's text isn't tied to one group: it waited while none was chosen and shows up with
  // the next.
  expect(await screen.findByLabelText("Title")).toHaveDisplayValue("Finals");
});
