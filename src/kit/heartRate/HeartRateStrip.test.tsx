/*
 * Renders one strip and rerenders it with other props, to see which parts vanish when their values
 * are missing.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { ThemeProvider } from "@/ui/theme";
import { HeartRateStrip } from "./HeartRateStrip";

test("what is missing of a heart rate is left out", async () => {
  const { rerender } = await render(<HeartRateStrip avg={0} peak={null} series={[120, 130]} />, {
    wrapper: ThemeProvider,
  });
  expect(screen.toJSON()).toBeNull();

  // One sample is too few for a chart, hence no time label. The maximum of 110 is below 120 and
  // gives way to 190, where 171 falls into the orange zone from 165 to 177.
  await rerender(<HeartRateStrip peak="171" series="[171]" source="workout" maxHr={110} />);
  screen.getByText("—");
  expect(screen.getByText("171")).toHaveStyle({ color: "#fb923c" });
  screen.getByText("Watch workout · zones from max 190 BPM");
  expect(screen.queryByText("0:00")).toBeNull();

  // Without any duration the axis takes the usual 115 seconds and ends at 1:55. The layout event
  // supplies a width, as nothing is really laid out in a test.
  await rerender(<HeartRateStrip avg={150} series={[140, 160]} source="workout" compact />);
  await fireEvent(
    screen.getByLabelText("Heart rate: from 140 to 160, lowest 140, highest 160"),
    "layout",
    {
      nativeEvent: { layout: { width: 320 } },
    },
  );
  screen.getByText("1:55");
  expect(screen.queryByText(/PEAK|Watch workout/)).toBeNull();
});
