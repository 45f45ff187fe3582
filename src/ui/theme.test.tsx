/*
 * Draws the provider twice in one run of the module, with the phone's scheme switched from light
 * to dark in between, and checks that the second mount doesn't keep the first one's theme.
 */
import { render, screen } from "@testing-library/react-native";
import { Txt } from "./Txt";
import { ThemeProvider, useTheme } from "./theme";

/**
 * Jest lifts `jest.mock` above the imports, and its factory may refer to an outer variable only if
 * the name starts with `mock`.
 */
const mockPhone = {
  getColorScheme: () => "light",
  setColorScheme() {},
  addListener() {},
  removeListeners() {},
};

jest.unmock("react-native/Libraries/Utilities/useColorScheme");
jest.mock("react-native/Libraries/Utilities/NativeAppearance", () => ({ default: mockPhone }));

const Name = () => <Txt>{useTheme().themeKey}</Txt>;

const open = () =>
  render(
    <ThemeProvider>
      <Name />
    </ThemeProvider>,
  );

test("the app is dark when it is closed by day and opened by night, though its code runs on", async () => {
  await open();
  screen.getByText("light");
  await screen.unmount();
  mockPhone.getColorScheme = () => "dark";
  await open();
  screen.getByText("dark");
});
