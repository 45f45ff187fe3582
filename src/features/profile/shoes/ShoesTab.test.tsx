/*
 * Runs the shoes tab in the opened app against a demo service, as owner and as visitor. The tests
 * read the rows by their spoken labels and compare them with the pairs in the service's world, so
 * a change has to arrive on both sides.
 */
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { shoesOf } from "../../../../demo/world/shoes";
import { openApp, press, sent, service } from "../../../../test/openApp";

/**
 * The rows' spoken labels in screen order, so index 0 is the top row. It throws when there is no
 * row at all.
 */
const wearing = () => screen.getAllByLabelText(/ songs/).map((row) => row.props["aria-label"]);

test("pairs are worn, retired and deleted, and a failure takes nothing with it", async () => {
  const mina = service.world.byName("mina");
  const { pairs, currentOf } = shoesOf(service.world);
  // A function, because the pairs change during the test and have to be filtered anew.
  const own = () => pairs.filter(({ owner }) => owner === mina);
  const count = own().length;
  await openApp("/profile/@mina", "mina");
  await press("Shoes", "tab");
  await screen.findByLabelText(/Wearing$/);
  const before = wearing();
  expect(before[0]).toMatch(/Wearing$/);

  // The second choice is made while the first one is on its way.
  const fail = service.hold("POST /api/piugame/shoes", { status: 500 });
  // Both requests fail, the first one not before `fail` is called. Until then the top row must
  // already show the later choice, and after both failures the rows must match `before` again.
  service.next("POST /api/piugame/shoes", { status: 500 });
  await press("Wear Grandma House slippers");
  await press("Wear Kestrel Feather");
  expect(wearing()[0]).toMatch(/^Kestrel Feather.*Wearing$/);
  await act(async () => fail());
  await waitFor(() => expect(sent(/wear/)).toHaveLength(2));
  await waitFor(() => expect(wearing()).toEqual(before));

  // The same press without a prepared failure: now the world has to change too, not just the
  // screen.
  await press("Wear Grandma House slippers");
  await waitFor(() => expect(mina && currentOf(mina)?.make).toBe("Grandma"));
  expect(wearing()[0]).toBe("Grandma House slippers, 3 songs, Wearing");

  // The action is pressed twice: first in the menu, then on the confirm button, which carries the
  // same word.
  const change = async (action: string) => {
    const [first] = await screen.findAllByRole("button", { name: /^More actions/ });
    await userEvent.press(first as never);
    await press(action);
    await press(action);
  };
  // Retiring the worn pair leaves none worn; no other pair moves up in its place.
  await change("Retire");
  await waitFor(() => expect(wearing()).toContain("Grandma House slippers, 3 songs, Retired"));
  expect(screen.queryByLabelText(/Wearing$/)).not.toBeOnTheScreen();
  await change("Delete");
  await waitFor(() => expect(wearing()).toHaveLength(count - 1));
  expect(own()).toHaveLength(count - 1);
});

test("others see the cabinet, and can't change it", async () => {
  await openApp("/profile/@mina", "newcomer");
  await press("Shoes", "tab");
  await screen.findByText("CABINET");
  // The owner's three kinds of buttons. `queryByRole` gives null for an absent one, where
  // `getByRole` would throw.
  for (const name of [/^Wear/, /^More actions/, "＋ ADD"]) {
    expect(screen.queryByRole("button", { name })).not.toBeOnTheScreen();
  }
});

test("a pair is added once, although the answer is lost", async () => {
  // Counts in the service's world and not on the screen, so a pair stored twice would be noticed.
  const own = () =>
    shoesOf(service.world).pairs.filter(({ owner }) => owner.username === "mina").length;
  await openApp("/profile/@mina", "mina");
  await press("Shoes", "tab");
  const before = own();
  await press("＋ ADD");
  await userEvent.type(await screen.findByLabelText("Make"), "Aunt Joy");
  await userEvent.type(screen.getByLabelText("Model"), "Knitted");
  // The answer is a 502 although the pair gets stored. The form must still close and the count
  // rise by one; a blind second request would make it two.
  service.next("POST /api/piugame/shoes", { status: 502, afterwards: true });
  await press("ADD TO CABINET");
  await screen.findByLabelText(/^Aunt Joy Knitted/);
  expect(screen.queryByText("Add a shoe")).toBeNull();
  expect(own()).toBe(before + 1);
});
