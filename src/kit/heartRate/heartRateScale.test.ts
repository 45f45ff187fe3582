/*
 * Checks the numbers behind the chart's axes and bands.
 */
import { bpmRange, chartSpan, songMoment, zoneBands } from "./heartRateScale";

// The last series spans only 132 to 150 with its margins, so it is widened to 15 beats on either
// side of 141.
test.each([
  [[], 90, 190],
  [[100, 180], 92, 188],
  [[140, 142, 141], 126, 156],
])("%j is drawn from %d to %d beats", (series, low, high) => {
  expect(bpmRange(series)).toEqual({ low, high });
});

test("the axis runs over the song, else over the record, else over a usual song", () => {
  const series = [140, 142];
  const span = (songDurationS: unknown, durationS: unknown) =>
    chartSpan({ songDurationS, durationS, series });
  expect([span("120", 96), span(0, 96), span(null, undefined)]).toEqual([120, 96, 115]);
  // A single sample can't form a line, so the usual length isn't assumed and there is no axis.
  expect(chartSpan({ songDurationS: 0, durationS: 0, series: [140] })).toBe(0);
  const labels = [0, 28.75, 57.5, 86.25, 115].map(songMoment);
  expect(labels).toEqual(["0:00", "0:29", "0:58", "1:26", "1:55"]);
});

test("the zones are cut to what the chart covers, without gaps", () => {
  // The zone below 129 and the one from 177 lie wholly outside 135 to 170 and drop out; z1 and z4
  // are cut at the edges.
  const bands = zoneBands({ low: 135, high: 170 }, 190);
  expect(bands.map(({ key, from, to }) => [key, from, to])).toEqual([
    ["z1", 135, 139],
    ["z2", 139, 152],
    ["z3", 152, 165],
    ["z4", 165, 170],
  ]);
});
