import { type Query, useQueryClient } from "@tanstack/react-query";
import { useEffect, useState } from "react";
import { useIsInFront } from "@/ui/InFront";

/** The page waits no longer than this for its slowest answer. */
const patienceMs = 800;

const isFirstLoad = (query: Query) => query.state.data === undefined && query.isActive();

/** Whether everything on the page has had its first answer. Behind another page nothing loads yet. */
export function useFirstLoads(isKnown: boolean) {
  const client = useQueryClient();
  const isInFront = useIsInFront();
  const [isOver, setOver] = useState(isKnown);
  useEffect(() => {
    if (isOver || !isInFront) return;
    const end = () => setOver(true);
    const timer = setTimeout(end, patienceMs);
    const stop = client.getQueryCache().subscribe(({ type }) => {
      if (type === "updated" && client.isFetching({ predicate: isFirstLoad }) === 0) end();
    });
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, [client, isInFront, isOver]);
  return isOver;
}
