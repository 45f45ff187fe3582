/*
 * Checks that an administrator reduced to venue rights during a session gets the venue's menu.
 */
import { screen } from "@testing-library/react-native";
import { account, openApp, press } from "../../../test/openApp";

test("whoever is no longer an administrator is led to the venue's sections once the app knows", async () => {
  await openApp("/control-panel?section=reports", "frontdesk");
  await screen.findByText("ADMIN");
  // Changes the account behind the running app, which has already shown ADMIN.
  Object.assign(account("frontdesk"), { is_admin: false, feature_access: { dojo_admin: 1 } });
  await press("Open menu");
  await screen.findByText("DOJO ADMIN");
  expect(screen.getByText("London Corvane")).toBeOnTheScreen();
});
