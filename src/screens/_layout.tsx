import { PageFailure } from "@/shell/PageFailure";

export { RootErrorScreen as ErrorBoundary } from "@/shell/RootErrorScreen";
export { RootLayout as default } from "@/start/RootLayout";

/** A page that a link opens lies above the tabs, so that going back leads there. */
export const unstable_settings = { anchor: "(drawer)/(tabs)", screenErrorBoundary: PageFailure };
