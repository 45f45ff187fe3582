/*
 * Checks moving a chart by one place: swapWithNeighbour works out the new sequence of ids, and
 * inOrder writes that sequence into the items as sortOrder.
 */
import type { SongList } from "@/api/records/lists";
import { inOrder, swapWithNeighbour } from "./moves";

test("a chart changes places with its neighbour, and stays where it has none", () => {
  const order = [7, 8, 9];
  expect(swapWithNeighbour(order, 8, -1)).toEqual([8, 7, 9]);
  expect(swapWithNeighbour(order, 8, 1)).toEqual([7, 9, 8]);
  expect(swapWithNeighbour(order, 7, -1)).toBeUndefined();
  expect(swapWithNeighbour(order, 9, 1)).toBeUndefined();
  // Id 5 isn't in the order, so indexOf gives -1 and a step of 1 lands on index 0, where 7 stands.
  // Without the check for a negative index this would count as a swap.
  expect(swapWithNeighbour(order, 5, 1)).toBeUndefined();
});

test("a chart that came in meanwhile stays at the end of the new order", () => {
  const items = [{ id: 7 }, { id: 8 }, { id: 10, sortOrder: 2 }] as SongList["items"];
  // The items keep their places in the array and only sortOrder is rewritten. 10 is not in [8, 7],
  // so it gets the length of that order, 2.
  expect(inOrder([8, 7])({ id: 1, name: "", items }).items).toEqual([
    { id: 7, sortOrder: 1 },
    { id: 8, sortOrder: 0 },
    { id: 10, sortOrder: 2 },
  ]);
});
