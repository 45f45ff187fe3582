/*
 * Drives the hook through presses, passing time and returns to the app, and checks its status and
 * how often it looked. Fake timers and a captured `AppState` listener stand in for the real clock
 * and phone.
 */
import { act, renderHook } from "@testing-library/react-native";
import { AppState, type AppStateStatus } from "react-native";
import { useCheckoutConfirm } from "./useCheckoutConfirm";

/**
 * Set once the hook subscribes, so it can't be called before `open`.
 */
let enter: (state: AppStateStatus) => Promise<void>;
/**
 * The async variant lets promises settle between timers, which a loop of checks and waits needs.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(AppState, "addEventListener").mockImplementation((_, listener) => {
    enter = async (state) => {
      await act(async () => (listener as (state: AppStateStatus) => void)(state));
    };
    return { remove: () => {} };
  });
});

async function open(check: () => Promise<boolean>) {
  const { result } = await renderHook(() => useCheckoutConfirm(check), undefined);
  // Reads `result.current` at each press, so that it calls the functions of the latest render.
  const press = (name: "arm" | "begin" | "reset") => act(async () => result.current[name]());
  return { press, status: () => result.current.status };
}

test("a payment is looked for eight times, and anew whenever the member returns, until nobody waits", async () => {
  const check = jest.fn(() => Promise.reject(new Error("offline")));
  const { press, status } = await open(check);
  await enter("active");
  expect(check).not.toHaveBeenCalled();

  await press("begin");
  // The second press must not start a second look, or the count below would exceed eight.
  await press("begin");
  // Eight attempts have seven waits of 3_000 ms between them, so the look ends at 21_000 ms.
  await pass(20_999);
  expect(status()).toBe("confirming");
  await pass(1);
  expect(status()).toBe("unconfirmed");
  expect(check).toHaveBeenCalledTimes(8);

  await enter("background");
  await enter("active");
  expect(status()).toBe("confirming");
  await press("reset");
  await pass(60_000);
  await enter("active");
  expect(status()).toBe("idle");
  // Eight from the first look and one from the return; the reset stops that look before its second
  // attempt.
  expect(check).toHaveBeenCalledTimes(9);
});

test("the look for one purchase says nothing about the next", async () => {
  let paid = false;
  const { press, status } = await open(async () => paid);
  await press("begin");
  await pass(20_000);
  // The first look would end at 21_000 ms. It must not turn the new purchase "unconfirmed", which
  // the status at 22_000 ms shows.
  await press("arm");
  expect(status()).toBe("idle");
  await enter("active");
  await pass(2_000);
  expect(status()).toBe("confirming");
  paid = true;
  await pass(3_000);
  expect(status()).toBe("confirmed");
  await enter("active");
  expect(status()).toBe("confirmed");
});
