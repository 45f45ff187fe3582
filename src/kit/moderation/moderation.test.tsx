import { act, screen, userEvent } from "@testing-library/react-native";
import { changeSession } from "@/api/session";
import { Button } from "@/ui/Button";
import { openApp, service } from "../../../test/openApp";
import { renderFor } from "../../../test/renderFor";
import { useModeration } from "./ModerationProvider";

const press = async (name: string) => userEvent.press(await screen.findByRole("button", { name }));

function Posts() {
  const { openReport } = useModeration();
  const report = (id: number, ownerUsername: string) => () =>
    openReport({ type: "post", id, ownerId: `u${id}`, ownerUsername, source: "feed" });
  return (
    <>
      <Button label="Report 1" onPress={report(1, "dax")} />
      <Button label="Report 2" onPress={report(2, "santi")} />
    </>
  );
}

test("a report answered late isn't shown as sent on the next one", async () => {
  await renderFor("mina", <Posts />);
  await press("Report 1");
  await userEvent.press(screen.getByRole("radio", { name: "Something else" }));
  expect(screen.getByRole("button", { name: "Send report" })).toBeDisabled();
  await userEvent.type(screen.getByLabelText("Report details"), " Rude ");
  const answer = service.hold("/api/moderation/reports");
  await press("Send report");
  const [close] = screen.getAllByRole("button", { name: "Close" }).slice(-1);
  if (close) await userEvent.press(close);
  await press("Report 2");
  await act(async () => answer());

  expect(screen.getByText(/this post by @santi/)).toBeOnTheScreen();
  expect(screen.queryByText("Report sent")).toBeNull();
  expect(JSON.parse(service.requests.at(-1)?.body ?? "")).toEqual({
    target_type: "post",
    target_id: 1,
    target_user_id: "u1",
    reason: "other",
    details: "Rude",
    context: { source: "feed", platform: "android" },
  });
});

test("a report that was being written is gone with its session", async () => {
  await renderFor("mina", <Posts />);
  await press("Report 1");
  await act(async () => changeSession());
  expect(screen.queryByLabelText("Report details")).toBeNull();
});

test("the last blocked account can be unblocked", async () => {
  await openApp("/blocked-users", "mina");
  await press("Unblock grumble");
  service.next("/api/moderation/blocks", { status: 503, body: { error: "Back soon" } });
  await press("Unblock");
  expect(await screen.findByText("Back soon")).toBeOnTheScreen();
  await press("OK");
  await press("Unblock grumble");
  await press("Unblock");
  expect(await screen.findByText("You haven’t blocked anyone")).toBeOnTheScreen();
});
