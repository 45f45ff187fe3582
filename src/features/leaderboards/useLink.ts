import { useLocalSearchParams, useNavigation } from "expo-router";
import { useEffect, useState } from "react";
import { chartParams, type LinkedChart } from "./over20/over20";

const boards = ["pumbility", "over20", "hop", "mytop100"] as const;

export type Board = (typeof boards)[number];

const noChart = Object.fromEntries(chartParams.map((name) => [name, undefined]));

function readBoard(tab: string | undefined): Board {
  const wanted = tab?.toLowerCase();
  return boards.find((board) => board === wanted) ?? "pumbility";
}

/**
 * The board and the chart that the page was opened for. It stays mounted, so `visit` changes with each link that asks for
 * something else, or for a chart again.
 */
export function useLink() {
  const params = useLocalSearchParams();
  const { setParams } = useNavigation<{ setParams: (params: typeof noChart) => void }>();
  const read = (name: string) => [params[name]].flat()[0];
  const board = readBoard(read("tab"));
  const chart: LinkedChart = Object.fromEntries(chartParams.map((name) => [name, read(name)]));
  const namesChart = Object.values(chart).some(Boolean);

  const address = JSON.stringify([board, chart]);
  const [link, setLink] = useState({ address, board, chart, visit: 0 });
  if (address !== link.address) {
    const isNew = namesChart || board !== link.board;
    setLink(isNew ? { address, board, chart, visit: link.visit + 1 } : { ...link, address });
  }
  // Or the router would take the same link for no change when it comes again.
  useEffect(() => {
    if (namesChart) setParams(noChart);
  }, [namesChart, setParams]);

  return link;
}
