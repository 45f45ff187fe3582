/*
 * Checks which links open a page, including "constructor", which a plain object would find among
 * its inherited members.
 */
import { mapActivityLink } from "./activityLinks";

test.each([
  ["/duel/42", "/battle/42"],
  ["post/7", "/post/7"],
  ["/song/12/extra", "/song/12"],
  ["/profile/@kim", "/profile/%40kim"],
  ["/battle/42", null],
  ["/constructor/1", null],
  ["/post/", null],
  ["/post", null],
  [null, null],
])("an activity's link %s opens %s", (link, path) => {
  expect(mapActivityLink(link)).toBe(path);
});
