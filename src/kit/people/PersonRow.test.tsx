/*
 * Checks what a press on a person row does: it opens the profile by id or else by name, runs the
 * caller's own action, or does nothing. `openPath` is mocked, so the path is read from its calls.
 */
import { render, screen, userEvent } from "@testing-library/react-native";
import { openPath } from "@/shell/openPath";
import { ThemeProvider } from "@/ui/theme";
import { PersonRow } from "./PersonRow";
import { SYSTEM_USERNAME } from "./systemAccount";

jest.mock("@/shell/openPath", () => ({ openPath: jest.fn() }));

test.each([
  [{ username: "mina" }, "@mina", "/profile/%40mina"],
  [{ id: 7, username: "mina" }, "@mina", "/profile/7"],
  [{ username: null }, "@anonymous", undefined],
  [{ id: 1, username: SYSTEM_USERNAME }, "Tavoro", undefined],
])("%j is %s and opens %s", async (person, name, path) => {
  const leave = jest.fn();
  await render(<PersonRow person={person} onLeave={leave} />, { wrapper: ThemeProvider });
  await userEvent.press(screen.getByText(name));
  // Without any call `lastCall` is undefined, which is the path expected of rows that have no
  // profile.
  expect(jest.mocked(openPath).mock.lastCall?.[0]).toBe(path);
  expect(leave).toHaveBeenCalledTimes(path ? 1 : 0);
  // Otherwise the next case would see this path as its last call, and the test below would find
  // `openPath` already called.
  jest.mocked(openPath).mockClear();
});

test("the caller may have a press of its own, or none", async () => {
  const choose = jest.fn();
  const person = { username: "mina" };
  const { rerender } = await render(<PersonRow person={person} onPress={choose} />, {
    wrapper: ThemeProvider,
  });
  await userEvent.press(screen.getByRole("button"));
  expect(choose).toHaveBeenCalledTimes(1);
  await rerender(<PersonRow person={person} onPress={null} />);
  await userEvent.press(screen.getByText("@mina"));
  expect(openPath).not.toHaveBeenCalled();
});
