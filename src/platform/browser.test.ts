/*
 * Checks that a page opens only after `untilInFront` resolves, whether over the app, in another
 * app or to link an account. Each case holds that promise back, starts the opening, sees that
 * nothing happens, and then releases it.
 */
import { openAuthSessionAsync, openBrowserAsync } from "expo-web-browser";
import { Linking } from "react-native";
import { browser } from "./browser";
import { consent } from "./consent";
import { untilInFront } from "./whileInFront";

jest.mock("expo-web-browser");
jest.mock("./whileInFront");

test.each([
  ["over the app", browser.openInApp, openBrowserAsync],
  ["in another app", browser.openOutside, jest.spyOn(Linking, "openURL").mockResolvedValue()],
  [
    "to link an account",
    (url: string) => consent.ask(url, "tavoro://back"),
    jest.mocked(openAuthSessionAsync).mockResolvedValue({ type: "dismiss" } as never),
  ],
])("a page %s opens once the app is in front", async (_, open, opened) => {
  let comeBack = () => {};
  jest.mocked(untilInFront).mockReturnValue(
    new Promise((resolve) => {
      // Hands the resolver out, so that the test decides when the app comes to the front.
      comeBack = resolve;
    }),
  );
  const opening = open("https://pay.example/1");
  // Leaves time for an opening that doesn't wait to show itself; `consent.ask` also passes through
  // `wait(0)`, so checking at once would prove nothing.
  await new Promise((resolve) => setTimeout(resolve, 10));
  expect(opened).not.toHaveBeenCalled();
  comeBack();
  await opening;
  expect(opened).toHaveBeenCalledTimes(1);
});
