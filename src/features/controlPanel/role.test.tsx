import { screen, userEvent } from "@testing-library/react-native";
import { account, openApp } from "../../../test/openApp";

test("whoever is no longer an administrator is led to the venue's sections by the first refusal", async () => {
  await openApp("/control-panel?section=reports", "frontdesk");
  const [dismiss] = await screen.findAllByRole("button", { name: /^Dismiss/ });
  Object.assign(account("frontdesk"), { is_admin: false, feature_access: { dojo_admin: 1 } });
  await userEvent.press(dismiss as never);
  await screen.findByText("DOJO ADMIN");
  expect(screen.getByText("London Corvane")).toBeOnTheScreen();
});
