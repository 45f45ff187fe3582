/*
 * Tests where the back button leads after somebody signs in or out, with the whole app open
 * against the demo service. `openPath` and `goBack` move through the pages, and the route guard
 * does the redirects. What counts at the end is `router.canGoBack()`: nothing that was open before
 * may lie below the page that is shown.
 */
import { act, screen } from "@testing-library/react-native";
import { router } from "expo-router";
import { links } from "@/shell/links";
import { goBack, openPath } from "@/shell/openPath";
import { resetLinksOf } from "../../demo/world/resetLinks";
import { account, openApp, press, service, type } from "../../test/openApp";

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

/**
 * Unlike the other two ways in, this one opens its own page by a link, so the token has to be
 * known to the service first.
 */
const setPassword = async () => {
  const expires = Date.now() + 60_000;
  resetLinksOf(service.world).set("new", { account: account("mina"), expires });
  await act(async () => openPath("/reset-password?token=new"));
  await type("New password", "s3cret");
  await type("Confirm new password", "s3cret");
  await press("Save password");
};

test.each([
  ["logs in", logIn],
  ["registers", register],
  ["sets a new password", setPassword],
])("nothing lies below home once a visitor %s at a shared song", async (_, signIn) => {
  await openApp("/");
  await screen.findByText("Forgot password?");
  await act(async () => openPath(links.song(6)));
  await press("Sign in");
  await signIn();
  await screen.findByRole("button", { name: "Open menu" });
  expect(router.canGoBack()).toBe(false);
});

test("whoever is asked to log in at a shared song gets back to it, and has home alone after the login", async () => {
  await openApp(links.song(6));
  // Skills needs a user, so the guard puts the login in its place. Going back from there must lead
  // to the song, not to skills, which would ask for the login again.
  const askedAt = async (page: string) => {
    await act(async () => openPath(page));
    await screen.findByText("Forgot password?");
  };
  await askedAt(links.skills());
  await act(async () => goBack());
  expect(screen).toHavePathname(links.song(6));
  await askedAt(links.skills());
  await logIn();
  await press("Open menu");
  expect(router.canGoBack()).toBe(false);

  // Two pages are opened above home, so that the logout has something to clear away.
  await act(async () => openPath(links.song(6)));
  await act(async () => openPath(links.account()));
  await press("Log out");
  await screen.findByText("Forgot password?");
  expect(router.canGoBack()).toBe(false);
});
