/*
 * Presses and holds the buttons of a `Stepper` whose parent keeps the value, and reads the number
 * shown.
 */
import { render, screen, userEvent } from "@testing-library/react-native";
import { useState } from "react";
import { Stepper } from "./Stepper";
import { ThemeProvider } from "./theme";

/**
 * Feeds each change back as `value`, so that the next step starts from it.
 */
function Share({ start }: { start: number }) {
  const [value, setValue] = useState(start);
  return <Stepper label="Share" value={value} min={0.4} max={0.9} step={0.1} onChange={setValue} />;
}

test("counts in clean steps, and only between its limits", async () => {
  const user = userEvent.setup();
  await render(<Share start={0.7} />, { wrapper: ThemeProvider });
  const raise = screen.getByRole("button", { name: "Increase Share" });
  await user.press(raise);
  expect(screen.getByText("0.8")).toBeVisible();
  // The second press reaches 0.9 and disables the button, so the third changes nothing.
  await user.press(raise);
  await user.press(raise);
  expect(screen.getByText("0.9")).toBeVisible();
  expect(raise).toBeDisabled();
});

test("counts on while it is held", async () => {
  const user = userEvent.setup();
  await render(<Share start={0.4} />, { wrapper: ThemeProvider });
  const raise = screen.getByRole("button", { name: "Increase Share" });
  // The first step comes after 400 ms, then one every 70: 0.9 is reached at about 680 ms, and the
  // repeating ends.
  await user.longPress(raise, { duration: 2_000 });
  expect(screen.getByText("0.9")).toBeVisible();
  await user.press(screen.getByRole("button", { name: "Decrease Share" }));
  expect(screen.getByText("0.8")).toBeVisible();
});
