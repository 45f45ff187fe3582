/*
 * Draws nothing but hides the header, and from an effect replaces the address with the song's, or
 * returns to the song list without an id.
 */
import { Stack, useLocalSearchParams } from "expo-router";
import { useEffect } from "react";
import { links } from "@/shell/links";
import { replacePath, returnTo } from "@/shell/openPath";

/** Forwards the old chart addresses that messages still contain. */
export function LegacySongChartRedirect() {
  const { id } = useLocalSearchParams<{ id?: string }>();
  useEffect(() => {
    if (id) replacePath(links.song(id));
    else returnTo(links.songs());
  }, [id]);
  return <Stack.Screen options={{ headerShown: false }} />;
}
