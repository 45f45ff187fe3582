/*
 * Renders a text with one link into the app and one out of it, and checks how they read and where
 * each press leads. Both ways out are mocked, so nothing is really opened.
 */
import { render, screen, userEvent } from "@testing-library/react-native";
import { openPath } from "@/shell/openPath";
import { openWebLink } from "@/shell/openWebLink";
import { ThemeProvider } from "@/ui/theme";
import { LinkifiedText } from "./LinkifiedText";

jest.mock("@/shell/openPath", () => ({ openPath: jest.fn() }));
jest.mock("@/shell/openWebLink", () => ({ openWebLink: jest.fn() }));

test("the links of a text open in the app or outside of it", async () => {
  // The comma and the full stop directly after the links must not become part of them.
  const text = "See https://www.tavoro.example/post/1, or https://b.example.";
  await render(<LinkifiedText>{text}</LinkifiedText>, { wrapper: ThemeProvider });
  expect(screen.getByText("See tavoro.example/post/1, or b.example.")).toBeTruthy();
  for (const link of screen.getAllByRole("link")) await userEvent.press(link);
  expect(openPath).toHaveBeenCalledWith("/post/1");
  expect(openWebLink).toHaveBeenCalledWith("https://b.example");
});
