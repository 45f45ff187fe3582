import { EmptyState } from "@/ui/states";
import { Screen } from "./Screen";

/** The release notes are read in the control panel so far. */
export const ChangelogScreen = () => (
  <Screen scroll={false}>
    <EmptyState fill title="Changelog" body="Feature updates timeline is coming soon." />
  </Screen>
);
