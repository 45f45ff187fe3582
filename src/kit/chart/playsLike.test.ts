/*
 * Checks where a measured level turns from a plain decimal into an open-ended label, and that the
 * spoken sentence follows the label.
 */
import { playsLikeLabel, playsLikeSentence } from "./playsLike";

// The bounds lie two levels from the printed one: for 17, 19.2 gives "19+", but 18.96 stays "19.0"
// without a plus. A printed 0 sets no bounds.
test.each([
  ["Double", 17, 19.2, "19+", "plays like a D19 or harder"],
  ["Single", "17", 15, "15−", "plays like a S15 or easier"],
  ["Single", 17, 18.96, "19.0", "plays like a S19.0"],
  ["Single", 17, 15.01, "15.0", "plays like a S15.0"],
  ["Single", 17, 18.45, "18.5", "plays like a S18.5"],
  ["UCS", 12, 12.44, "12.4", "plays like a C12.4"],
  ["CoOp", 0, 12.34, "12.3", "plays like a C12.3"],
  ["Double", 17, null, undefined, undefined],
  ["Double", 17, "18", undefined, undefined],
])("%s %j measured at %j", (mode, level, playsLike, label, sentence) => {
  expect(playsLikeLabel(level, playsLike)).toBe(label);
  expect(playsLikeSentence(mode, level, playsLike)).toBe(sentence);
});
