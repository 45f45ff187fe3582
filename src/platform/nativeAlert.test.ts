/*
 * Checks when `nativeAlert` shows an alert and when it returns false and leaves that to the app.
 * `Alert.alert` is replaced, so the test itself plays the user by calling the handlers passed to
 * it.
 */
import { Alert } from "react-native";
import { isAppInFront } from "./appFocus";

jest.mock("./appFocus");

const { nativeAlert } = jest.requireActual<typeof import("./nativeAlert")>("./nativeAlert");

test("an open question isn't closed by the next alert, which the app shows itself", () => {
  jest.mocked(isAppInFront).mockReturnValue(true);
  const show = jest.spyOn(Alert, "alert").mockImplementation(() => {});
  const [confirm, cancel] = [jest.fn(), jest.fn()];
  const ask = () => nativeAlert("Delete?", "", [{ text: "Delete", onPress: confirm }], cancel);

  expect([ask(), nativeAlert("Could not save", "")]).toEqual([true, false]);
  // The refused alert never reached `Alert.alert`, so the last call is still the question. Its
  // answer makes room for the next one.
  show.mock.lastCall?.[2]?.[0]?.onPress?.();
  expect([ask(), ask()]).toEqual([true, false]);
  show.mock.lastCall?.[3]?.onDismiss?.();
  expect(nativeAlert("Could not save", "")).toBe(true);
  show.mock.lastCall?.[2]?.[0]?.onPress?.();
  expect([confirm, cancel].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
});

test("behind another app, the phone would lose it: there, too, the app shows it itself", () => {
  jest.mocked(isAppInFront).mockReturnValue(false);
  expect(nativeAlert("Could not save", "")).toBe(false);
});
