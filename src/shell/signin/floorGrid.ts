/** The grid floor of the sign-in backdrop: lines converging on a vanishing point at the horizon. */
export function floorLines(width: number, height: number) {
  const horizon = height * 0.52;
  const spread = width * 1.7;
  const left = width / 2 - spread / 2;
  const converging = Array.from({ length: 13 }, (_, i) => ({
    x1: left + (spread * i) / 12,
    y1: height,
    x2: width / 2,
    y2: horizon,
  }));
  const across = Array.from({ length: 9 }, (_, j) => {
    const y = horizon + (height - horizon) * ((j + 1) / 9) ** 2;
    return { x1: 0, y1: y, x2: width, y2: y };
  });
  return { horizon, lines: [...converging, ...across] };
}
