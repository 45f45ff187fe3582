import { focusManager, onlineManager, QueryClient } from "@tanstack/react-query";
import { watchAppFocus } from "@/platform/appFocus";

// The phone's network state decides (see useConnectivity), not the cache's own listener.
onlineManager.setEventListener(() => () => {});

// Polls rest while the app is in the background.
focusManager.setEventListener((setFocused) => watchAppFocus(setFocused));

export const queryClient = new QueryClient({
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

/** Nothing of one user may reach the next one of this phone, nor go out under their name. */
export function forgetCachedData() {
  queryClient.clear();
}
