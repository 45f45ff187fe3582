import { focusManager, onlineManager, QueryCache, QueryClient } from "@tanstack/react-query";
import { logMistake } from "@/lib/errors";
import { watchAppFocus } from "@/platform/appFocus";

// `useConnectivity` sets the online state instead of the cache's own listener.
onlineManager.setEventListener(() => () => {});

// Pauses polling while the app is in the background.
focusManager.setEventListener((setFocused) => watchAppFocus(setFocused));

export const queryClient = new QueryClient({
  queryCache: new QueryCache({ onError: logMistake }),
  defaultOptions: {
    queries: {
      staleTime: 30_000,
      gcTime: 300_000,
      retry: 2,
      retryDelay: (retries) => Math.min(1000 * 2 ** retries, 6000),
      refetchOnWindowFocus: false,
      refetchOnReconnect: true,
    },
  },
});

/** Another user must not see the previous one's data, nor send their pending writes. */
export function forgetCachedData() {
  queryClient.clear();
}
