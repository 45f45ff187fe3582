/*
 * Checks that a mounted tag follows a settings change made outside React, without being rendered
 * anew by its parent.
 */
import { act, render, screen } from "@testing-library/react-native";
import { ThemeProvider } from "@/ui/theme";
import { PlaysLikeTag } from "./PlaysLikeTag";
import { updateTierSettings } from "./useTierSettings";

test("turning the tags off hides those on screen at once", async () => {
  await render(<PlaysLikeTag mode="Double" level={17} playsLike={19.2} />, {
    wrapper: ThemeProvider,
  });
  expect(screen.getByLabelText("plays like a D19 or harder")).toHaveTextContent("≈ 19+");
  // Wrapped in `act` so that the re-render is done before the next check.
  await act(async () => {
    updateTierSettings({ showPlaysLike: false });
  });
  expect(screen.queryByText(/≈/)).toBeNull();
});
