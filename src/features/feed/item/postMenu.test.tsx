/*
 * Opens the whole app and checks that an open post menu closes when navigation comes from
 * elsewhere than the menu. The Cancel button stands for the menu: it must be there before the move
 * and gone after it.
 */
import { act, screen, userEvent } from "@testing-library/react-native";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { openApp } from "../../../../test/openApp";

test("the menu of a post goes with its page, as a notification may open another one", async () => {
  await openApp("/feed", "mina");
  const [menu] = await screen.findAllByRole("button", { name: "More options for this post" });
  await userEvent.press(menu as never);
  screen.getByRole("button", { name: "Cancel" });
  await act(async () => openPath(links.song(412)));
  expect(screen.queryByRole("button", { name: "Cancel" })).toBeNull();
});
