import { act, userEvent } from "@testing-library/react-native";
import { screen } from "expo-router/testing-library";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { songListsOf } from "../../../../demo/world/songLists";
import { openApp, press, sent, service } from "../../../../test/openApp";

const search = async (text: string) => {
  const field = await screen.findByPlaceholderText("Search title or artist…");
  await userEvent.clear(field);
  await userEvent.type(field, text);
  await act(async () => jest.advanceTimersByTimeAsync(300));
};
const tick = async (name: string) =>
  userEvent.press(await screen.findByRole("checkbox", { name, checked: false }));

test("ticked charts survive a search and a failure, and are added in their order", async () => {
  const list = songListsOf(service.world).all.find(({ items }) => !items.length);
  const id = String(list?.id);
  await openApp(links.list(id), "mina");
  await press("Add charts");
  await search("halogen XIV");
  await tick("Double 18");
  await tick("Single 7");
  await search("SIDEWALK RAG");
  await tick("Single 22");

  service.next("POST /api/songs/lists", { status: 503, body: { error: "Back soon" } });
  await press("Add 3 charts");
  expect(await screen.findByText("Back soon")).toBeOnTheScreen();
  await press("Add 3 charts");
  expect(await screen.findByText(/^3 charts/)).toBeOnTheScreen();
  expect(screen).toHavePathname(`/list/${id}`);
  const [refused, taken] = sent(/bulk-items$/).map(([, body]) => body.items);
  expect(taken).toEqual(refused);
  expect(taken).toMatchObject([
    { songTitle: "Halogen XIV", mode: "Double", level: 18, target: "PASS" },
    { songTitle: "Halogen XIV", mode: "Single", level: 7 },
    { songTitle: "Sidewalk Rag", mode: "Single", level: 22 },
  ]);

  await act(async () => openPath(links.bulkAdd(id)));
  await search("sidewalk rag");
  expect(
    await screen.findByRole("checkbox", { name: "Single 22, already in the list" }),
  ).toBeDisabled();
});
