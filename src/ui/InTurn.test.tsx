import { render, screen, waitFor } from "@testing-library/react-native";
import { Text } from "react-native";
import { InTurn } from "./InTurn";

const List = ({ length }: { length: number }) => (
  <InTurn first={3}>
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
});

test("what a search has hidden comes back bit by bit, and a new row pushes out none", async () => {
  const { rerender } = await render(<List length={20} />);
  const drawn = () => screen.getAllByText("row").length;
  await waitFor(() => expect(drawn()).toBe(20));
  await rerender(<List length={21} />);
  expect(drawn()).toBe(21);
  await rerender(<List length={1} />);
  await rerender(<List length={21} />);
  expect(drawn()).toBeLessThan(21);
  await waitFor(() => expect(drawn()).toBe(21));
});
