/*
 * Checks the replay layout against worked sizes. The first table pins exact numbers for the
 * stacked layout, with and without a keyboard; the second turns the screen sideways and checks
 * limits instead. Both use insets of 24 above and 16 below.
 */
import { replaySizes } from "./replaySizes";

const bars = { top: 24, bottom: 16 };

test.each([
  ["a phone", [400, 800, 0], [376, 376, 212, 260]],
  ["a tablet", [1000, 1400, 0], [720, 720, 405, 260]],
  ["a tablet that lies on its side", [1280, 800, 0], [720, 720, 405, 260]],
  ["a low window, no wider than a phone", [412, 400, 0], [388, 224, 126, 150]],
  ["a phone while typing", [400, 800, 300], [376, 281, 158, 198]],
  ["a small phone while typing", [360, 560, 280], [336, 196, 110, 150]],
  ["a tablet while typing", [1000, 1400, 300], [720, 686, 386, 260]],
])("the player fits %s", (_, [width = 0, height = 0, keyboard = 0], sizes) => {
  const { sheet, video, comments } = replaySizes({ width, height, keyboard, ...bars });
  // The 360 × 560 phone with a 280 keyboard meets both floors: 38% of its 196 is 74, raised to
  // 110, and the 26 left for comments becomes 150.
  expect([sheet.width, video.width, video.height, comments]).toEqual(sizes);
});

test.each([
  ["with its comments", [915, 412, 0], true],
  ["without comments", [915, 412, 0], false],
  ["on a narrow phone", [640, 360, 0], true],
  ["while typing", [915, 412, 180], true],
])("turned sideways, the player keeps its head on screen %s", (_, room, withComments) => {
  const [width = 0, height = 0, keyboard = 0] = room;
  const { beside, sheet, video, comments } = replaySizes({
    ...{ width, height, keyboard, withComments, left: 32 },
    ...bars,
  });
  expect(beside).toBe(true);
  const head = 60;
  const below = withComments ? Math.max(video.height, comments) : video.height;
  // At 915 × 412 this is 36 + 60 + 288 + 28 = 412, with nothing to spare.
  expect(sheet.marginTop + head + below + sheet.marginBottom).toBeLessThanOrEqual(height);
  expect(sheet.width).toBeLessThanOrEqual(width - 2 * 32);
  expect(sheet.width - video.width).toBeGreaterThanOrEqual(withComments ? 240 : 0);
});
