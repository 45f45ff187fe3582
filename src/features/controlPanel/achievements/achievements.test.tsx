import { screen, userEvent } from "@testing-library/react-native";
import { achievementSeriesOf } from "../../../../demo/world/achievements";
import { openApp, press, sent, service, type } from "../../../../test/openApp";

const panel = "/control-panel?section=achievements";

test("a series is made once although the answer was lost, and edited without its key", async () => {
  await openApp(panel, "admin");
  await type("pumps_received", "Late Nights");
  await userEvent.type(await screen.findByLabelText("Display name"), "Night owl");
  service.next("POST /api/auth/admin/achievements", { status: 502, afterwards: true });
  await press("Create series");
  expect(await screen.findByText("Achievement series created.")).toBeOnTheScreen();
  expect(await screen.findByText("Night owl tiers")).toBeOnTheScreen();
  expect(achievementSeriesOf(service.world).all.at(-1)?.key).toBe("latenights");

  await press("Edit Night owl");
  expect(screen.queryByLabelText("Unique key")).toBeNull();
  await userEvent.type(await screen.findByLabelText("Display name"), "s");
  await press("Save series");
  expect(await screen.findByText("Achievement series updated.")).toBeOnTheScreen();
  expect(sent(/^PUT/)[0]?.[1]).toEqual({ name: "Night owls", description: "" });
  expect(await screen.findByText("Create achievement series")).toBeOnTheScreen();
});
