/*
 * Runs the account section of the control panel against a demo service and checks how overlapping
 * writes and lost answers end. Answers are held back or replaced by errors, so that the tests
 * decide what is still under way when the next account is opened. Results are checked on the
 * screen and also in the service's world, which shows whether a change really took place there.
 */
import { screen, userEvent } from "@testing-library/react-native";
import { pace } from "../../../../demo/world/pace";
import { account, openApp, press, sent, service } from "../../../../test/openApp";

pace.factor = 0;

const panel = "/control-panel?section=users";

/** Also spares the test hundreds of rows. */
async function find(name: string) {
  const field = await screen.findByPlaceholderText("Search by username, email or game ID…");
  await userEvent.clear(field);
  await userEvent.paste(field, name);
  await press(new RegExp(`^${name}`));
}

/**
 * Asks the service directly instead of going through the screens, so the admin stays in the app
 * while the test tries a member's password.
 */
const signIn = (username: string, password: string) =>
  service.app.request("/api/auth/login", {
    method: "POST",
    headers: { "Content-Type": "application/json" },
    body: JSON.stringify({ username, password }),
  });

// The sync begins first and ends last, with a password reset for another account in between. Its
// report must then appear in the banner without removing the password.
test("a temporary password lets the member in, and outlasts the report on another account", async () => {
  const reset = service.world.byName("mina")?.id;
  const synced = service.world.byName("theo.pads")?.id;
  // Has to be set up before the button is pressed. The sync then stays unanswered until release is
  // called.
  const release = service.hold(`POST /api/piugame/admin/users/${synced}/sync-recent`);
  await openApp(panel, "admin");
  await find("theo.pads");
  await press("Force recent sync");
  await find("mina");
  await press("Reset password");
  await press("Reset");
  // Reads the new password from the world, as it is generated by the reset and can't be known
  // beforehand.
  const password = service.world.byName("mina")?.password ?? "";
  expect(await screen.findByText(password)).toBeOnTheScreen();
  // Exactly one request with an empty body: the password is made by the service and not sent by
  // the app.
  expect(sent(/password$/)).toEqual([[`POST /api/auth/admin/users/${reset}/password`, ""]]);
  release();
  expect(await screen.findByText(/^Synced @theo\.pads: \d+ plays/)).toBeOnTheScreen();
  expect(screen.getByText(password)).toBeOnTheScreen();
  // The two logins belong together: the reset has to end the former password as well as let in the
  // new one.
  expect((await signIn("mina", "tavoro")).status).toBe(400);
  expect((await signIn("mina", password)).status).toBe(200);
  await press("Dismiss the temp password for @mina");
  expect(screen.queryByText(password)).toBeNull();
});

// Two resets of one account leave only the second password, and a reset of another account leaves
// that one in place. This pins down the filter and append done for each new password.
test("a temporary password gives way only to a newer one of the same account", async () => {
  const reset = async (name: string) => {
    await press("Reset password");
    await press("Reset");
    const password = service.world.byName(name)?.password ?? "";
    expect(await screen.findByText(password)).toBeOnTheScreen();
    return password;
  };
  await openApp(panel, "admin");
  await find("theo.pads");
  const first = await reset("theo.pads");
  const second = await reset("theo.pads");
  expect(screen.queryByText(first)).toBeNull();
  await find("mina");
  await reset("mina");
  expect(screen.getByText(second)).toBeOnTheScreen();
});

// The save for one account is answered while the field of another is being edited. The answer may
// change neither that field nor its draft.
test("an address is saved for its own account, whatever is typed for another one", async () => {
  const id = service.world.byName("theo.pads")?.id;
  const release = service.hold(`PUT /api/auth/admin/users/${id}/email`);
  await openApp(panel, "admin");
  await find("theo.pads");
  const email = () => screen.findByLabelText("Email");
  await userEvent.clear(await email());
  // The spaces around the address are typed on purpose: the report and the stored address are
  // expected without them.
  await userEvent.type(await email(), " theo@new.example ");
  await press("Save email");
  await find("mina");
  await userEvent.type(await email(), "x");
  release();
  expect(await screen.findByText("Email saved: theo@new.example")).toBeOnTheScreen();
  expect(await email()).toHaveDisplayValue("mina@players.examplex");
  expect(service.world.byName("theo.pads")?.email).toBe("theo@new.example");

  // Opens the app afresh to show that the unsaved text survives the screen being unmounted.
  await screen.unmount();
  await openApp(panel, "admin");
  await find("mina");
  expect(await email()).toHaveDisplayValue("mina@players.examplex");
});

test("after a lost answer an address is looked up, and a password that nobody has seen is no mere failure", async () => {
  const { id } = account("dax");
  await openApp(panel, "admin");
  await find("dax");
  await userEvent.clear(await screen.findByLabelText("Email"));
  await userEvent.type(await screen.findByLabelText("Email"), "dax@new.example");
  // The service answers 502 although the change is made. The app must find the new address by
  // reading the list again, and then report a success.
  service.next(`PUT /api/auth/admin/users/${id}/email`, { status: 502, afterwards: true });
  await press("Save email");
  expect(await screen.findByText("Email saved: dax@new.example")).toBeOnTheScreen();

  // The same loss for a password can't be made good by looking, since the list doesn't give it.
  // The expected text therefore warns that the old one may have stopped working.
  service.next(`POST /api/auth/admin/users/${id}/password`, { status: 502, afterwards: true });
  await press("Reset password");
  await press("Reset");
  expect(await screen.findByText(/may have stopped working. Reset it again/)).toBeOnTheScreen();
});
