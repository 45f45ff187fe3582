import { type Href, router, Stack, useLocalSearchParams } from "expo-router";
import { useEffect } from "react";
import { links } from "@/shell/links";
import { returnTo } from "@/shell/openPath";

/** Forwards the old chart addresses that messages still contain. */
export function LegacySongChartRedirect() {
  const { id } = useLocalSearchParams<{ id?: string }>();
  useEffect(() => {
    if (id) router.replace(links.song(id) as Href);
    else returnTo(links.songs());
  }, [id]);
  return <Stack.Screen options={{ headerShown: false }} />;
}
