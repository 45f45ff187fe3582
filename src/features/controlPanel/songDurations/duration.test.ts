/*
 * Checks lengths by writing the parsed seconds back as minutes and seconds.
 */
import { minutesAndSeconds } from "@/lib/time/ages";
import { parseDuration } from "./duration";

// "1:02:03" parses to 3723 seconds and is written as 62:03, without hours.
test.each([
  ["123", "2:03"],
  [" 2:03 ", "2:03"],
  ["2:3", "2:03"],
  ["1:02:03", "62:03"],
  ["90:00", "90:00"],
])("%p is %s", (typed, written) =>
  expect(minutesAndSeconds(parseDuration(typed) ?? 0)).toBe(written),
);

test.each(
  "|0|000|0:00|0:00:00|1:60|1:60:00|1:00:60|2.5|-3|+3|2 03|2:|:30|1:2:3:4|abc|1e3|99999999999999999999".split(
    "|",
  ),
)("%p is no length", (typed) => expect(parseDuration(typed)).toBeUndefined());
