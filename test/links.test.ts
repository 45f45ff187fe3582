/*
 * Makes a pattern of each screen's file path and checks addresses against them. These come from
 * the app's own `links` and from the notifications that the demo service gives to three accounts.
 */
import { links } from "@/shell/links";
import { createAsk } from "../demo/ask";
import { createService } from "../demo/service";
import { filesIn } from "./files";

/**
 * Folders in parentheses don't show in an address: `/(a)/b` becomes `/b`.
 */
const withoutGroups = (path: string) => path.replace(/\/\([^)]+\)/g, "");

/** The addresses of all pages. Those of the unknown ones would match anything. */
const pages = filesIn("src/screens/**/*.tsx")
  .filter((file) => !/_layout|not-found|\[handle\]/.test(file))
  .map((file) => withoutGroups(file.replace(/^src\/screens|(\/index)?\.tsx$/g, "")) || "/")
  .map((address) => new RegExp(`^${address.replace(/\[\w+\]/g, "[^/]+")}$`));

/**
 * The query goes first, as the patterns end with the path: `/account?tab=x` is looked up as
 * `/account`.
 */
const leadsNowhere = (path: string) => {
  const address = withoutGroups(path).replace(/\?.*/, "");
  return !pages.some((page) => page.test(address));
};

test("every address that the app opens has its page", () => {
  // `profile` takes an object, so it is called on its own below. The others get an id and a day,
  // and those that need less ignore the rest.
  const { profile, tool, ...others } = links;
  const all: ((id: string, day: string) => string)[] = Object.values(others as object);
  const paths = [profile({ id: 7 }), ...all.map((link) => link("7", "2026-12-24"))];
  expect(paths.length).toBeGreaterThan(60);
  expect(paths.filter(leadsNowhere)).toEqual([]);
});

test.each(["mina", "newcomer", "admin"])("%s's notifications lead to pages", async (name) => {
  const ask = createAsk(createService());
  const { answer } = await ask<{ notifications: { link?: string }[] }>(
    "/api/auth/notifications",
    name,
  );
  const paths = answer.notifications.flatMap(({ link }) => link || []);
  expect(paths.length).toBeGreaterThan(0);
  expect(paths.filter(leadsNowhere)).toEqual([]);
});
