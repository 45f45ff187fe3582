/*
 * Checks how many rows `InTurn` draws at once and that the others follow, by counting the texts on
 * the screen after each change of length.
 */
import { render, screen, waitFor } from "@testing-library/react-native";
import { Text } from "react-native";
import { InTurn } from "./InTurn";

/**
 * Keys are places, so a longer list keeps its earlier rows and adds new ones at the end.
 */
const List = ({ length, first = 3 }: { length: number; first?: number }) => (
  <InTurn first={first}>
    {Array.from({ length }, (_, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: nothing else tells them apart
      <Text key={place}>row</Text>
    ))}
  </InTurn>
);

test("a list that comes late begins with what a screen shows, too, and ends with all", async () => {
  const { rerender } = await render(<List length={0} />);
  await rerender(<List length={9} />);
  expect(screen.getAllByText("row")).toHaveLength(3);
  await waitFor(() => expect(screen.getAllByText("row")).toHaveLength(9));
  // With `first` as large as the list, all 15 are expected without waiting.
  await rerender(<List length={15} first={15} />);
  expect(screen.getAllByText("row")).toHaveLength(15);
});

test("what a search has hidden comes back bit by bit, and a new row pushes out none", async () => {
  // As many as have been drawn once the last step is done.
  const { rerender } = await render(<List length={18} />);
  const drawn = () => screen.getAllByText("row").length;
  await waitFor(() => expect(drawn()).toBe(18));
  await rerender(<List length={19} />);
  expect(drawn()).toBe(19);
  // Shrinking to 1 drops the other rows, so going back to 19 has to build up again, unlike the
  // step from 18 to 19 above.
  await rerender(<List length={1} />);
  await rerender(<List length={19} />);
  expect(drawn()).toBeLessThan(19);
  await waitFor(() => expect(drawn()).toBe(19));
});
