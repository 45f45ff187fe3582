/*
 * Drives the achievements panel as an admin against the simulated service, and checks what is
 * shown, what was sent and what the service holds in the end. The tests also change
 * `service.world` directly, to play a colleague at work meanwhile. A failing answer is arranged
 * before the press that sends its request.
 */
import { screen, userEvent, waitFor } from "@testing-library/react-native";
import { achievementSeriesOf } from "../../../../demo/world/achievements";
import { openApp, press, sent, service, type } from "../../../../test/openApp";

const panel = "/control-panel?section=achievements";

test("a series is made once although the answer was lost, and edited without its key", async () => {
  await openApp(panel, "admin");
  // Capitals and the space are typed on purpose: the key made from "Late Nights" is expected to be
  // `latenights`.
  await type("pumps_received", "Late Nights");
  await userEvent.type(await screen.findByLabelText("Display name"), "Night owl");
  service.next("POST /api/auth/admin/achievements", { status: 502, afterwards: true });
  await press("Create series");
  expect(await screen.findByText("Achievement series created.")).toBeOnTheScreen();
  expect(await screen.findByText("Night owl tiers")).toBeOnTheScreen();
  // Read from the service itself, since the messages on screen don't prove which key was stored.
  const made = achievementSeriesOf(service.world).all.at(-1);
  expect(made?.key).toBe("latenights");

  await press("Edit Night owl");
  expect(screen.queryByLabelText("Unique key")).toBeNull();
  await userEvent.type(await screen.findByLabelText("Display name"), "s");
  // By a colleague. It is sent along, and has to be found again after the lost answer.
  Object.assign(made ?? {}, { description: "Plays after ten." });
  service.next("PUT /api/auth/admin/achievements", { status: 502, afterwards: true });
  await press("Save series");
  expect(await screen.findByText("Achievement series updated.")).toBeOnTheScreen();
  // The exact comparison also proves that no key is sent with an edit.
  expect(sent(/^PUT/)[0]?.[1]).toEqual({ name: "Night owls", description: "Plays after ten." });
  expect(await screen.findByText("Create achievement series")).toBeOnTheScreen();
});

test("what a colleague's deletion of the series has refused is told after its tiers are gone", async () => {
  await openApp(panel, "admin");
  await press(/^Dedication/);
  await press("Edit Warm shoes");
  await userEvent.type(await screen.findByLabelText("Tier name"), "!");
  achievementSeriesOf(service.world).all.shift();
  await press("Save tier");
  await waitFor(() => expect(screen.queryByText("Dedication")).toBeNull());
  // The button belongs to the banner, which has to outlive the card that held the form.
  expect(screen.getByRole("button", { name: "Dismiss" })).toBeOnTheScreen();
  expect(screen.queryByLabelText("Tier name")).toBeNull();
});
