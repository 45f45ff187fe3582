import { render, screen } from "@testing-library/react-native";
import { HeartRateStrip } from "./HeartRateStrip";

test("what is missing of a heart rate is left out", async () => {
  const { rerender } = await render(<HeartRateStrip avg={0} peak={null} series={[120, 130]} />);
  expect(screen.toJSON()).toBeNull();

  await rerender(<HeartRateStrip peak="171" series="[171]" source="workout" maxHr={110} />);
  screen.getByText("—");
  expect(screen.getByText("171")).toHaveStyle({ color: "#fb923c" });
  screen.getByText("Watch workout · zones from max 190 BPM");
  expect(screen.queryByText("0:00")).toBeNull();

  await rerender(<HeartRateStrip avg={150} series={[140, 160]} source="workout" compact />);
  screen.getByText("1:55");
  expect(screen.queryByText(/PEAK|Watch workout/)).toBeNull();
});
