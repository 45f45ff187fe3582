/*
 * Gives a row a null record, so that drawing it throws, then a real one, and expects the boundary
 * to show nothing first and the new row afterwards.
 */
import { render, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import { planError } from "../../test/planned";
import { QuietBoundary } from "./QuietBoundary";

const Title = ({ song }: { song: { title: string } }) => <Text>{song.title}</Text>;
/**
 * Each call makes a new element, which the boundary takes as changed children and tries to draw
 * again.
 */
const row = (song: { title: string } | null) => (
  <QuietBoundary>
    <Title song={song as { title: string }} />
  </QuietBoundary>
);

test("a row that can't be drawn makes room for the next record", async () => {
  planError("reading 'title'");
  const { rerender } = await render(row(null));
  expect(screen.toJSON()).toBeNull();
  await rerender(row({ title: "Fireflies" }));
  expect(screen.getByText("Fireflies")).toBeOnTheScreen();
});
