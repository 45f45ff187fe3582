import { focusManager } from "@tanstack/react-query";
import { useSyncExternalStore } from "react";

type Ticker = { count: number; watchers: Set<() => void>; timer?: ReturnType<typeof setInterval> };

const tickers = new Map<number, Ticker>();

function tickerOf(interval: number) {
  const ticker = tickers.get(interval) ?? { count: 0, watchers: new Set() };
  tickers.set(interval, ticker);
  return ticker;
}

/** Calls every `interval` ms. Whoever asks for the same interval shares one timer, which stops with the last one. */
export function onTick(interval: number, watcher: () => void) {
  const ticker = tickerOf(interval);
  ticker.watchers.add(watcher);
  ticker.timer ??= setInterval(() => {
    ticker.count++;
    for (const each of ticker.watchers) each();
  }, interval);
  return () => {
    ticker.watchers.delete(watcher);
    if (ticker.watchers.size) return;
    clearInterval(ticker.timer);
    ticker.timer = undefined;
  };
}

/** Counts up every `interval` ms. */
export function useTicks(interval: number) {
  return useSyncExternalStore(
    (watcher) => onTick(interval, watcher),
    () => tickerOf(interval).count,
  );
}

const clocks = new Map<number, number>();

const watchFocus = (watcher: () => void) => focusManager.subscribe(watcher);

/** The current time, at most `interval` ms old. Re-renders the component as it advances, and when the app is back. */
export function useNow(interval = 30_000) {
  useTicks(interval);
  return useSyncExternalStore(watchFocus, () => {
    const known = clocks.get(interval) ?? 0;
    const now = Date.now();
    if (Math.abs(now - known) < interval) return known;
    clocks.set(interval, now);
    return now;
  });
}
