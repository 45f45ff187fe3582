/*
 * Checks that a send which fails while cut off is looked for only once the connection is back, and
 * that finding nothing then gives `Unconfirmed`.
 */
import { isCutOff, untilConnected } from "@/platform/network";
import { sendOrLook, Unconfirmed } from "./lostAnswers";

jest.mock("@/platform/network");

test("what breaks off behind another app is looked for on return, and may still come", async () => {
  const look = jest.fn(async () => undefined);
  const brokenOff = () => Promise.reject(new Error("You may be offline"));
  const back = Promise.withResolvers<void>();
  jest.mocked(isCutOff).mockReturnValue(true);
  jest.mocked(untilConnected).mockReturnValueOnce(back.promise);
  const result = sendOrLook(brokenOff, look).catch((error) => error);
  // Leaves time for a look that comes too early to show.
  await new Promise(setImmediate);
  expect(look).not.toHaveBeenCalled();
  jest.mocked(isCutOff).mockReturnValue(false);
  back.resolve();
  expect(await result).toBeInstanceOf(Unconfirmed);
});
