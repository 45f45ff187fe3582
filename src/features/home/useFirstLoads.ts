import { type Query, useQueryClient } from "@tanstack/react-query";
import { useIsFocused } from "expo-router";
import { useEffect, useState } from "react";

/** The page waits no longer than this for its slowest answer. */
const patienceMs = 800;

const isFirstLoad = (query: Query) => query.state.data === undefined && query.isActive();

/** Whether everything on the page has had its first answer. Behind another page nothing loads yet. */
export function useFirstLoads(isKnown: boolean) {
  const client = useQueryClient();
  const isFocused = useIsFocused();
  const [isOver, setOver] = useState(isKnown);
  useEffect(() => {
    if (isOver || !isFocused) return;
    const end = () => setOver(true);
    const timer = setTimeout(end, patienceMs);
    const stop = client.getQueryCache().subscribe(({ type }) => {
      if (type === "updated" && client.isFetching({ predicate: isFirstLoad }) === 0) end();
    });
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, [client, isFocused, isOver]);
  return isOver;
}
