/*
 * Pairs photo addresses with the name and type expected for them, including a query, a gif and
 * missing file names.
 */
import { inferImageMeta } from "./draft";

test.each([
  ["file:///cache/IMG_1.PNG?x=/2", "IMG_1.PNG", "image/png"],
  ["file:///cache/clip.gif", "clip.gif", "image/jpeg"],
  ["content://media/external/42", "image-3.jpg", "image/jpeg"],
  ["content://media/", "image-3.jpg", "image/jpeg"],
])("names the photo %s", (uri, name, type) => {
  expect(inferImageMeta(uri, 3)).toEqual({ name, type });
});
