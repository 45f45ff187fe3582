/*
 * Lets a write fail after about eight seconds, once for each way `recover` can end: with an
 * answer, with nothing, or with a failure of its own.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook } from "@testing-library/react-native";
import type { ReactNode } from "react";
import { queryClient } from "@/api/queryClient";
import { useRecoveredWrite } from "./useRecoveredWrite";

const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ["has taken effect", async () => "done", ["done"], undefined, false],
  ["has not", async () => undefined, [], "Timed out", false],
  ["can't be told", () => Promise.reject(new Error("Offline")), [], "Timed out", true],
])("a failed write that %s", async (_, recover, answers, message, isUnconfirmed) => {
  const sent = Promise.withResolvers<string>();
  const onSuccess = jest.fn();
  const { result } = await renderHook(
    () =>
      useRecoveredWrite<void, string>({
        name: "end",
        mutationFn: () => sent.promise,
        recover,
        onSuccess,
      }),
    { wrapper },
  );
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  await act(async () => result.current.write());
  // The limit is 8,000 ms: 7,900 stays just below it, and the next 200 make 8,100.
  await pass(7_900);
  expect(result.current.isSlow).toBe(false);
  await pass(200);
  expect(result.current.isSlow).toBe(true);
  sent.reject(new Error("Timed out"));
  // Gives the rejection, the recovery and the cache's notice to the hook time to run one after the
  // other.
  await pass(100);
  expect(onSuccess.mock.calls.map(([answer]) => answer)).toEqual(answers);
  expect(result.current).toMatchObject({ isPending: false, isSlow: false, isUnconfirmed });
  // If `recover` fails too, the message is still that of the write and not "Offline". Only
  // `isUnconfirmed` sets this case apart from a real failure.
  expect(result.current.error?.message).toBe(message);
});
