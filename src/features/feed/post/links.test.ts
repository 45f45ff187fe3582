/*
 * Pins down how links in a post's text are found, shown and sorted into pages of the app and
 * addresses outside of it. The tables pair each input with its expected outcome.
 */
import { displayLink, resolveAppLink, splitAtLinks } from "./links";

test.each([
  ["no links here", []],
  ["See https://a.example/b.", ["https://a.example/b"]],
  [
    "(http://a.example/x?y=1) “HTTPS://B.example/c”!",
    ["http://a.example/x?y=1", "HTTPS://B.example/c"],
  ],
  ["http:// is no link, nor is ftp://a.example", []],
])("%s", (text, links) => {
  // The pattern has one capture group, so split puts the links at the odd indexes, and joining all
  // pieces must give back the text.
  const pieces = splitAtLinks(text);
  expect(pieces.filter((_, index) => index % 2 === 1)).toEqual(links);
  expect(pieces.join("")).toBe(text);
});

/**
 * Has to match the host of the configured web origin, or the app routes below would count as
 * external.
 */
const ours = "https://tavoro.example";

test.each([
  [`${ours}/post/12`, "/post/12"],
  ["HTTPS://WWW.Tavoro.example/songs?q=a%20b#top", "/songs?q=a%20b#top"],
  [`${ours}/supporter`, "/supporter"],
  [`${ours}//evil.example/x`, "/evil.example/x"],
])("%s opens in the app", (link, path) => {
  expect(resolveAppLink(link)).toEqual({ kind: "route", path });
});

// The host is compared with its port, so 8443 makes it a different one.
test.each([
  ours,
  `${ours}/`,
  `${ours}/shop/cards`,
  `${ours}/api`,
  `${ours}/API/scores`,
  `${ours}/weekly-play/7`,
  `${ours}/Privacy`,
  `${ours}/support/`,
  `${ours}/rules.pdf`,
  `${ours}:8443/post/12`,
  `${ours}.evil.example/post/12`,
  "https://other.example/post/12",
  "mailto:a@tavoro.example",
])("%s opens outside of the app", (url) => {
  expect(resolveAppLink(` ${url} `)).toEqual({ kind: "external", url });
});

test.each(["", "/post/12", "https://"])("%j leads nowhere", (link) => {
  expect(resolveAppLink(link)).toBeNull();
});

test("a link is shown without what every link begins with", () => {
  expect(displayLink(" HTTP://www.a.example/b ")).toBe("a.example/b");
});
