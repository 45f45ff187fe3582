import { useState } from "react";
import { Keyboard } from "react-native";
import { usePageQuery } from "@/ui/usePageQuery";
import { placeSearchQuery } from "./queries";

/** A search on the open map, which runs when it is asked for. */
export function usePlaceSearch() {
  const [text, setText] = useState("");
  const [search, setSearch] = useState({ term: "", pressedAt: 0 });
  const query = usePageQuery(placeSearchQuery(search.term, search.pressedAt));
  const term = text.trim();
  const canStart = term.length >= 3;

  function start() {
    if (!canStart) return;
    // It would cover the places.
    Keyboard.dismiss();
    setSearch({ term, pressedAt: Date.now() });
  }

  return {
    text,
    setText,
    canStart,
    start,
    /** Nothing before the first search. */
    places: search.term ? query : undefined,
  };
}
