/*
 * Checks the heart rate setting from the typed text to the requests sent. One test covers the
 * reading of entries alone; the others open the account page against a test service, queue failing
 * answers with service.next and follow the texts on screen.
 */
import { screen, userEvent } from "@testing-library/react-native";
import { queryClient } from "@/api/queryClient";
import { openApp, press, sent, service } from "../../../../test/openApp";
import { readMaximum } from "./maximum";

test("only plausible maxima are read", () => {
  // The five refused entries lie just outside the limits, are empty or are far off, while a
  // leading space and a trailing letter do no harm.
  expect(["120", " 230", "185x", "119", "231", "0", "", "-150"].map(readMaximum)).toEqual([
    120,
    230,
    185,
    ...Array(5).fill(undefined),
  ]);
});

test("a maximum is set by hand and handed back, and leaves no trace among the writes", async () => {
  await openApp("/account", "mina");
  await screen.findByText("187 BPM (highest synced)");
  const field = screen.getByPlaceholderText("e.g. 187");
  await press("Save");
  await screen.findByText("Enter a max HR between 120 and 230.");

  service.next("/api/health/max-hr", { status: 500, body: { error: "Not now" } });
  await userEvent.type(field, "195");
  await press("Save");
  await screen.findByText("Not now");
  expect(field).toHaveDisplayValue("195");
  await press("Save");
  await screen.findByText("Max HR set to 195 — zones updated.");
  await screen.findByText("195 BPM (manual)");
  expect(field).toHaveDisplayValue("");
  const writes = queryClient.getMutationCache().getAll();
  // The time of a write can contain any figure.
  const kept = writes.map(({ state }) => ({ ...state, submittedAt: 0 }));
  // Guards the secret option of the write: the figure must not stay in the mutation cache.
  expect(JSON.stringify(kept)).not.toContain("195");

  await press("Auto");
  await screen.findByText("Back to auto — using highest synced peak (187).");
  expect(screen.queryByRole("button", { name: "Auto" })).toBeNull();
  // 195 was sent twice because the first try got a 500, and Auto sends 0.
  expect(sent(/max-hr/).map(([, body]) => body)).toEqual(
    [195, 195, 0].map((max_hr) => ({ max_hr })),
  );
});

test("without a profile, the maximum can still be set", async () => {
  // Uses up repeated tries at loading, so the page is left without a profile.
  for (let attempt = 0; attempt < 3; attempt++)
    service.next("/api/health/hr-profile", { status: 500 });
  await openApp("/account", "newcomer");
  await screen.findByText("…");
  await userEvent.type(screen.getByPlaceholderText("e.g. 190"), "200");
  await press("Save");
  await screen.findByText("200 BPM (manual)");
});
