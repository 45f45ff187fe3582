/*
 * Grants and revokes a feature through the permissions section, then checks that switching to
 * another feature removes the former holders from view. Besides the messages, the first test looks
 * at the accounts in the service, so that a message without an effect would fail.
 */
import { screen } from "@testing-library/react-native";
import { hasFeature } from "@/shell/access";
import { account, openApp, press, sent, service, type } from "../../../../test/openApp";

const path = "/api/auth/admin/features/dojo_admin/users";

test("a feature is granted once and revoked from the same user", async () => {
  await openApp("/control-panel?section=permissions", "admin");
  await press("Dojo Admin", "tab");
  await type("Search by username…", "mina");
  // The grant is carried out although its answer is a 502. The success message can therefore only
  // come from looking at the holders afterwards.
  service.next(`POST ${path}`, { status: 502, afterwards: true });
  await press(/^Choose @mina/);
  expect(await screen.findByText("Granted Dojo Admin to @mina.")).toBeOnTheScreen();
  // Exactly one POST is expected: the lost answer must not lead to a second grant.
  expect(sent(/^POST .*features/)).toEqual([[`POST ${path}`, { user_id: account("mina").id }]]);
  expect(hasFeature(account("mina"), "dojo_admin")).toBe(true);

  await press("Revoke Dojo Admin from @mina");
  expect(await screen.findByText("Removed Dojo Admin from @mina.")).toBeOnTheScreen();
  expect(hasFeature(account("mina"), "dojo_admin")).toBe(false);
});

test("under another feature nobody of the former can be revoked", async () => {
  await openApp("/control-panel?section=permissions", "admin");
  await press("Dojo Admin", "tab");
  expect(await screen.findByText("@bellhop")).toBeOnTheScreen();
  // Makes the list of the next feature fail, so that there are no new rows to replace the old
  // ones. The old ones must disappear even then.
  service.next("/api/auth/admin/features/optimise", { status: 500 });
  await press("Optimise", "tab");
  expect(screen.queryByText("@bellhop")).toBeNull();
});
