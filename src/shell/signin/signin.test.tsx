/*
 * Drives the sign-in screens through the opened app, against a test service whose answers each
 * test can steer. `service.hold` delays an answer, and `service.next` sets the outcome of a coming
 * request. The last two tests share `pressInVain`, which fails in two different ways, so that only
 * the third press can bring the user in.
 */
import { act, userEvent } from "@testing-library/react-native";
import { screen } from "expo-router/testing-library";
import { secureStore } from "@/platform/secureStore";
import { resetLinksOf } from "../../../demo/world/resetLinks";
import { openApp, press, service } from "../../../test/openApp";

test("a look at the registration costs nobody what they typed", async () => {
  await openApp("/login");
  await userEvent.type(await screen.findByLabelText("Username"), "mina");
  await press("Register", "link");
  await screen.findByText("Create your account");
  await press("Log in", "link");
  expect(await screen.findByLabelText("Username")).toHaveDisplayValue("mina");
});

test("a name that is being sent can't be changed", async () => {
  await openApp("/register");
  const name = await screen.findByPlaceholderText(/^Username/);
  await userEvent.type(name, "mina");
  await userEvent.type(screen.getByPlaceholderText("Email"), "novice@example.com");
  await userEvent.type(screen.getByPlaceholderText(/^Password/), "s3cret");
  await userEvent.type(screen.getByPlaceholderText("Confirm password"), "s3cret");
  // Keeps the answer back until `answer()` is called, so that the typing below falls while the
  // request is under way.
  const answer = service.hold("POST /api/auth/register");
  await press("Create account");
  await userEvent.type(name, "2");
  expect(name).toHaveDisplayValue("mina");
  // The answer changes state outside of any user event, so it has to come within `act`.
  await act(async () => answer());
  await screen.findByText("That username is taken");
});

test("a reset link that got no answer can be checked again", async () => {
  // Only the first check fails this way. The second one gets a real answer, which refuses the
  // token "old".
  service.next("/api/auth/reset-password/verify", { status: 502, body: "" });
  await openApp("/reset-password?token=old");
  await press("Try again");
  expect(await screen.findByText(/^That reset link is not valid/)).toBeOnTheScreen();
  // A clear refusal is final, so there is nothing left to repeat.
  expect(screen.queryByText("Try again")).toBeNull();
});

/** The service does its work at the first press, and would refuse it at the next. */
async function pressInVain(name: string, request: string) {
  service.next(request, { status: 502, afterwards: true });
  // Signing in with the new password could make up for the lost answer, so it has to fail too.
  service.next("POST /api/auth/login", { status: 502 });
  await press(name);
  await screen.findByText(/^No answer came/);
  const stuck = new Error("The phone's store is stuck");
  // Rejects once. The third press reaches the real store again and can finish.
  jest.spyOn(secureStore, "setForBackground").mockRejectedValueOnce(stuck);
  await press(name);
  await screen.findByText(stuck.message);
}

test("a new password signs in, although its answer is lost and the phone can't keep the session", async () => {
  const account = service.world.byName("mina");
  if (!account) throw new Error("Nobody is called mina");
  // Puts the token straight into the service's world, valid for one minute from now.
  resetLinksOf(service.world).set("new", { account, expires: Date.now() + 60_000 });
  await openApp("/reset-password?token=new");
  await userEvent.type(await screen.findByPlaceholderText("New password"), "s3cret");
  await userEvent.type(screen.getByPlaceholderText("Confirm new password"), "s3cret");
  await pressInVain("Save password", "POST /api/auth/reset-password");
  await press("Save password");
  // The name may stand in several places, and `findByText` would throw on more than one match.
  expect((await screen.findAllByText("@mina")).length).toBeGreaterThan(0);
});

test("a new account signs in, although its answer is lost and the phone can't keep the session", async () => {
  await openApp("/register");
  await userEvent.type(await screen.findByPlaceholderText(/^Username/), "novice");
  await userEvent.type(screen.getByPlaceholderText("Email"), "novice@example.com");
  await userEvent.type(screen.getByPlaceholderText(/^Password/), "s3cret");
  await userEvent.type(screen.getByPlaceholderText("Confirm password"), "s3cret");
  // The account exists after the first press, so sending the same registration again would find
  // the name taken.
  await pressInVain("Create account", "POST /api/auth/register");
  await press("Create account");
  await press("Open menu");
  expect(await screen.findByText("@novice")).toBeOnTheScreen();
});
