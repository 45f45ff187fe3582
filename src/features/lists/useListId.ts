import { useLocalSearchParams } from "expo-router";

/** The list that the page's address names; 0 if it names none. */
export function useListId() {
  const { id } = useLocalSearchParams<{ id: string | string[] }>();
  return Number([id].flat()[0]) || 0;
}
