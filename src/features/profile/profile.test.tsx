import { screen } from "@testing-library/react-native";
import { openApp, press, sent, service } from "../../../test/openApp";

test("a player is followed from their profile, and a failure takes it back", async () => {
  const id = service.world.byName("okonkwo")?.id;
  await openApp("/profile/@okonkwo", "newcomer");
  await press("Follow");
  expect(await screen.findByText("Following")).toBeOnTheScreen();
  expect(await screen.findByText("7")).toBeOnTheScreen();
  expect(sent(/^POST .*follow/)).toHaveLength(1);
  service.next(`DELETE /api/social/follow/${id}`, { status: 500 });
  await press("Following");
  expect(await screen.findByText("Following")).toBeOnTheScreen();
});

test("the own profile asks nothing about following oneself", async () => {
  await openApp("/profile", "mina");
  await press("Edit profile", "link");
  expect(sent(/follow-status|activity-notifications/)).toEqual([]);
});

test("the followers open from the header", async () => {
  await openApp("/profile/@mina", "newcomer");
  await press(/followers$/);
  await press("Follow @frontdesk");
  expect(await screen.findByLabelText("Unfollow @frontdesk")).toBeOnTheScreen();
});

test("a name that nobody has", async () => {
  await openApp("/profile/@nobody-here", "mina");
  const answer = await screen.findByText("Player not found", {}, { timeout: 8000 });
  expect(answer).toBeOnTheScreen();
  expect(screen.getByText("Try again")).toBeOnTheScreen();
});
