import { useState } from "react";
import { useDebounced } from "@/ui/useDebounced";

/** For lists that the service searches and cuts into pages. Another search begins at its first page. */
export function usePagedSearch(delayMs?: number) {
  const [text, onChangeText] = useState("");
  const term = useDebounced(text.trim(), delayMs);
  const [turned, setTurned] = useState({ term, page: 1 });
  // Or a search that is cleared would come back to where the list was left.
  if (turned.term !== term) setTurned({ term, page: 1 });
  return {
    /** For the `SearchField`. */
    field: { value: text, onChangeText },
    term,
    page: turned.term === term ? turned.page : 1,
    onTurn: (page: number) => setTurned({ term, page }),
  };
}
