import { act, screen } from "@testing-library/react-native";
import { router } from "expo-router";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { openApp, press, type } from "../../test/openApp";

const logIn = async () => {
  await type("Username", "mina");
  await type("Password", "tavoro");
  await press("Log in");
};

const register = async () => {
  await press("Register", "link");
  await type(/^Username/, "novice");
  await type("Email", "novice@example.com");
  await type(/^Password/, "s3cret");
  await type("Confirm password", "s3cret");
  await press("Create account");
};

test.each([
  ["logs in", logIn],
  ["registers", register],
])("nothing lies below home once a visitor %s at a shared song", async (_, signIn) => {
  await openApp("/");
  await screen.findByText("Forgot password?");
  await act(async () => openPath(links.song(6)));
  await press("Sign in");
  await signIn();
  await screen.findByRole("button", { name: "Open menu" });
  expect(router.canGoBack()).toBe(false);
});
