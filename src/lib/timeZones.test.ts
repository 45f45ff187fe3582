/*
 * Prints what Date and Intl show after the zone is set through Node's own process, and then
 * through the one that the test sees.
 */
import { runInThisContext } from "node:vm";

test("zone", () => {
  const out = [];
  for (const zone of ["Asia/Seoul", "America/New_York", "Pacific/Kiritimati"]) {
    runInThisContext("process").env.TZ = zone;
    out.push([
      new Date(2026, 6, 1).toISOString(),
      new Intl.DateTimeFormat().resolvedOptions().timeZone,
      new Date(0).toLocaleString(),
    ]);
  }
  process.env.TZ = "Asia/Tokyo";
  out.push(new Date(2026, 6, 1).toISOString());
  console.log(out, process.env.TZ, runInThisContext("process").env.TZ);
});
