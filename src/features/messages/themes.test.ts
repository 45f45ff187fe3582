/*
 * Checks which palette a chat gets for a theme key, and that the text of each palette can be read
 * on its grounds.
 */
import { inkOn } from "@/ui/colors";
import { themes } from "@/ui/themes";
import { CHAT_THEME_KEYS, chatGrounds, getChatThemePalette } from "./themes";

test("a chat without a theme that this app knows follows the app's own", () => {
  const { dark, light } = themes;
  // "constructor" is a name that plain objects inherit, so a bare lookup would find a function and
  // not the default.
  expect(getChatThemePalette("constructor", dark)).toMatchObject({
    label: "Default",
    viewportBg: dark.bg,
    ownBubbleText: dark.bg,
  });
  expect(getChatThemePalette("", light)).toBe(getChatThemePalette("CLI", light));
  expect(getChatThemePalette("msn", light)).toBe(getChatThemePalette("msn", dark));
});

test.each(Object.values(themes).flatMap((theme) => CHAT_THEME_KEYS.map((key) => ({ key, theme }))))(
  "what lies around the text of a bubble can be read in the theme '$key'",
  ({ key, theme }) => {
    const { page, chip, own, other } = chatGrounds(getChatThemePalette(key, theme));
    const grounds = [page, chip, ...Object.values(own), ...Object.values(other)];
    // `inkOn` must hand each ink back unchanged, so a colour it would have to correct fails the
    // test.
    for (const { color, text, soft } of grounds) {
      expect([text, soft]).toEqual([inkOn(color, text), inkOn(color, soft)]);
    }
  },
);
