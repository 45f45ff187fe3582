/*
 * Runs the Instagram section of the control panel as an admin against the demo service. Each test
 * opens the whole app, sometimes after changing the demo world or the next answer, then presses
 * buttons and reads the texts that appear. Where it matters, the requests sent are counted too.
 */
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { queryClient } from "@/api/queryClient";
import { consent } from "@/platform/consent";
import { instagramOf } from "../../../../demo/world/instagram";
import { pace } from "../../../../demo/world/pace";
import { openApp, press, sent, service } from "../../../../test/openApp";

const open = () => openApp("/control-panel?section=instagram", "admin");

beforeEach(() => {
  pace.factor = 0;
});

test("the overview leads to the connection, which is repaired there", async () => {
  // The world is changed before the app opens, so the first status that it reads already lacks the
  // subscription.
  const { connection } = instagramOf(service.world);
  if (connection) connection.isSubscribed = false;
  await open();
  await screen.findByText("@corvane");
  await press(/^Connection .*disconnect controls/);
  await screen.findByText("Needs repair");
  // The failure holds for one request. The second press reaches the demo service and succeeds,
  // which makes two requests in the count below.
  service.next("POST /api/instagram/webhook", { status: 500, body: { error: "Not now" } });
  await press("Repair webhook");
  await screen.findByText("Not now");
  await press("Repair webhook");
  await screen.findByText("Instagram webhook subscription repaired.");
  expect(sent(/webhook\/subscribe/)).toHaveLength(2);
});

test("a failed refresh leaves the open workspace in place", async () => {
  // The refusal below is given once. A retry would get a good answer and the error would never
  // show.
  queryClient.setDefaultOptions({ queries: { retry: false } });
  await open();
  await press(/^Connection .*disconnect controls/);
  await screen.findByText("Connection health");
  service.next("GET /api/instagram/status", { status: 403, body: { error: "Not now" } });
  await act(() => queryClient.refetchQueries({ queryKey: ["instagram", "status"] }));
  await screen.findByText("Not now");
  // No waiting here: the workspace must be on screen at the same time as the error.
  screen.getByText("Connection health");
});

test("an account is disconnected, and connected again where one was", async () => {
  jest.spyOn(consent, "linkTo").mockImplementation((page) => `tavoro://${page}`);
  // Resolving to undefined stands for a login that ends without a return address. A later step
  // replaces this with an address that reports an error.
  const login = jest.spyOn(consent, "ask").mockResolvedValue(undefined);
  await open();
  await press(/^Connection .*disconnect controls/);
  await press("Disconnect Instagram");
  await press("Cancel");
  // Cancelling must send nothing; just the confirmed press below may delete.
  expect(sent(/^DELETE/)).toHaveLength(0);
  await press("Disconnect Instagram");
  await press("Confirm");
  await screen.findByText("Instagram disconnected from Tavoro.");
  const connect = await screen.findByRole("button", { name: "Connect Instagram" });

  await userEvent.press(connect);
  await waitFor(() => expect(login).toHaveBeenCalled());
  // The earlier success message has to be gone once a new login starts, or it would stand beside
  // the outcome of another action.
  expect(screen.queryByText("Instagram disconnected from Tavoro.")).toBeNull();

  login.mockResolvedValue("tavoro://instagram-callback?instagram=error");
  await press("Connect Instagram");
  await screen.findByText("Instagram connection failed.");
});

test("what the server lacks is named", async () => {
  Object.assign(instagramOf(service.world), { isConfigured: false, connection: undefined });
  await open();
  await screen.findByText("Missing: INSTAGRAM_APP_SECRET, WEBHOOK_VERIFY_TOKEN");
});

test("a status in another form takes no page down", async () => {
  // The scopes come as one string rather than a list, and the last error as an object rather than
  // text. The page must open all the same and say that it has no scope detail.
  const body = {
    configured: true,
    connected: true,
    requested_scopes: "a,b",
    last_error: { code: 190 },
  };
  service.next("/api/instagram/status", { status: 200, body });
  await open();
  await press(/^Connection .*disconnect controls/);
  await screen.findByText("No scope detail returned by the connection.");
});
