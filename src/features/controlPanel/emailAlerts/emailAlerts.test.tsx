/*
 * Presses the refunds switch through a failure and then a lost answer, and checks that it ends up
 * as the service has stored it.
 */
import { screen, userEvent } from "@testing-library/react-native";
import { openApp, sent, service } from "../../../../test/openApp";

const alerts = "/api/auth/admin/email-alerts";

test("an alert is as it is stored, whatever becomes of a press and its answer", async () => {
  await openApp("/control-panel?section=email-alerts", "bellhop");
  // Looked up anew each time, so that the checks see the switch as it is then.
  const refunds = () => screen.findByRole("switch", { name: /^Refunds/ });
  service.next(`PUT ${alerts}`, { status: 500 });
  await userEvent.press(await refunds());
  expect(await screen.findByText("Planned failure 500")).toBeOnTheScreen();
  expect(await refunds()).not.toBeChecked();

  // Stored, but answered with 502: this must end like a plain success.
  service.next(`PUT ${alerts}`, { status: 502, afterwards: true });
  await userEvent.press(await refunds());
  expect(await screen.findByText("Alert on. Test it with a real payment.")).toBeOnTheScreen();
  expect(screen.queryByText(/^Planned failure/)).toBeNull();
  expect(await refunds()).toBeChecked();
  // The body names the category by its key, not by the label on the screen.
  expect(sent(/^PUT/).at(-1)).toEqual([`PUT ${alerts}`, { category: "refund", enabled: true }]);
});
