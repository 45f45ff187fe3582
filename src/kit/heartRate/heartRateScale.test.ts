import { axisLabel, bpmRange, chartShapes, chartSpan } from "./heartRateScale";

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
  expect(chartSpan({ songDurationS: 0, durationS: 0, series: [140] })).toBe(0);
  const labels = [0, 0.25, 0.5, 0.75, 1].map((part) => axisLabel(115, part));
  expect(labels).toEqual(["0:00", "0:29", "0:58", "1:26", "1:55"]);
});

test("the line and the zones share one scale, its high end on top", () => {
  const { bands, points } = chartShapes([100, 180, 140], 190, { width: 100, height: 96 });
  expect(points).toBe("0.0,88.0 50.0,8.0 100.0,48.0");
  expect(bands.map(({ key, top }) => [key, top])).toEqual([
    ["z0", 59],
    ["z1", 49],
    ["z2", 36],
    ["z3", 23],
    ["z4", 11],
    ["z5", 0],
  ]);
  expect(bands.reduce((sum, { height }) => sum + height, 0)).toBe(96);
});
