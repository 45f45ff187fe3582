/*
 * Runs reports, blocks and the guidelines question through rendered screens against a fake
 * service. The tests look at what happens when answers come late, fail or never leave the phone,
 * and at what must be forgotten once a session or a refusal is over. Some mount only a few buttons
 * inside the app's providers, others open a whole route. The service helper sets the next answer
 * for a path, holds one back, or shows what was requested.
 */
import { onlineManager } from "@tanstack/react-query";
import { act, screen, userEvent } from "@testing-library/react-native";
import { changeSession } from "@/api/session";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Button } from "@/ui/Button";
import { openApp, press, sent, service, type } from "../../../test/openApp";
import { renderFor } from "../../../test/renderFor";
import { useModeration } from "./ModerationProvider";

// The online state is global to the query library, so a test that goes offline would otherwise
// affect those after it.
afterEach(() => onlineManager.setOnline(true));

/**
 * Stands in for a feed with two posts by different authors, so a test can go from one report to
 * the next without loading real posts.
 */
function Posts() {
  const { openReport, block } = useModeration();
  const report = (id: number, ownerUsername: string) => () =>
    openReport({ type: "post", id, ownerId: `u${id}`, ownerUsername, source: "feed" });
  return (
    <>
      <Button label="Report 1" onPress={report(1, "dax")} />
      <Button label="Report 2" onPress={report(2, "santi")} />
      <Button label="Block 1" onPress={() => void block("u1", "dax")} />
    </>
  );
}

test("a report answered late isn't shown as sent on the next one", async () => {
  await renderFor("mina", <Posts />);
  await press("Report 1");
  await userEvent.press(screen.getByRole("radio", { name: "Something else" }));
  // "Something else" is the reason that needs details, so the button must wait for them.
  expect(screen.getByRole("button", { name: "Send report" })).toBeDisabled();
  // The text is typed in two parts around a failed attempt: " Ru" and then "de ". That the request
  // below holds "Rude" shows both that the failure kept the text and that the ends are trimmed.
  await userEvent.type(screen.getByLabelText("Report details"), " Ru");
  service.next("/api/moderation/reports", { status: 400, body: { error: "Too short" } });
  await press("Send report");
  expect(await screen.findByText("Too short")).toBeOnTheScreen();
  await userEvent.type(screen.getByLabelText("Report details"), "de ");
  // Holds the answer back until it is called, so the form can be closed and another opened while
  // the first report is on its way.
  const answer = service.hold("/api/moderation/reports");
  await press("Send report");
  expect(screen.queryByText("Too short")).toBeNull();
  // Several buttons may be called "Close", the backdrop among them; the last one is pressed.
  const [close] = screen.getAllByRole("button", { name: "Close" }).slice(-1);
  if (close) await userEvent.press(close);
  await press("Report 2");
  // The first report is answered only now, while the form for the second is open.
  await act(async () => answer());

  expect(screen.getByText(/this post by @santi/)).toBeOnTheScreen();
  expect(screen.queryByText("Report sent")).toBeNull();
  // The last request must still be about post 1: closing the form doesn't call back a report
  // already sent.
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
  // Changes the session with the form open, which is what the provider's session watcher reacts
  // to.
  await act(async () => changeSession());
  expect(screen.queryByLabelText("Report details")).toBeNull();
});

test("without a connection, reports and blocks fail at once and don't happen later", async () => {
  await renderFor("mina", <Posts />);
  await act(async () => onlineManager.setOnline(false));
  await press("Block 1");
  // "Block 1" only opens the confirmation; this press confirms it.
  await press("Block");
  expect(await screen.findByText("Could not block")).toBeOnTheScreen();
  await press("OK");
  await press("Report 1");
  await userEvent.press(screen.getByRole("radio", { name: "Spam or scam" }));
  await press("Send report");
  expect(await screen.findByText(/nothing was sent/)).toBeOnTheScreen();
  await act(async () => onlineManager.setOnline(true));
  // Checked after the connection is back, since a paused write would be sent at that moment.
  expect(sent(/^(PUT|POST) .*\/moderation/)).toEqual([]);
});

test("the last blocked account can be unblocked", async () => {
  await openApp("/blocked-users", "mina");
  await press("Unblock grumble");
  // Makes the next call for the blocks fail, so the first attempt shows the service's error and
  // the account must still be there for the second.
  service.next("/api/moderation/blocks", { status: 503, body: { error: "Back soon" } });
  await press("Unblock");
  expect(await screen.findByText("Back soon")).toBeOnTheScreen();
  await press("OK");
  await press("Unblock grumble");
  await press("Unblock");
  expect(await screen.findByText("You haven’t blocked anyone")).toBeOnTheScreen();
});

test("whoever has agreed to the guidelines isn't asked again in another language", async () => {
  await openApp("/posts", "juno");
  await type("What's on your mind?", "One");
  await press("Post");
  await press("I agree to the Community Guidelines");
  await act(async () => openPath(links.account()));
  await press(/Match my device/);
  await press(/Español/);
  // Waits for a Spanish word on the settings page, so that the second post is surely written after
  // the language has changed.
  await screen.findByText("Idioma");
  await act(async () => openPath(links.posts()));
  await type("What's on your mind?", "Two");
  await press("Post");
  // The post appears without another press on the agreement, so the first one still counts.
  expect(await screen.findByText("Two")).toBeOnTheScreen();
});

test("whoever has agreed after a refusal isn't told to agree any more, and sends again", async () => {
  await openApp(links.song(service.world.songs.charts[0]?.id ?? 0), "juno");
  await type("Add a note for other players…", "Bracket the end");
  await press("Post");
  await press("I agree to the Community Guidelines");
  // The refused note left an error behind; agreeing must remove it, not just close the sheet.
  expect(screen.queryByText(/^Please agree/)).toBeNull();
  // Agreeing doesn't resend the refused note, so the player presses again; the text is still in
  // the field.
  await press("Post");
  expect(await screen.findByText("Bracket the end")).toBeOnTheScreen();
});
