/*
 * Fills the screen for a list that can't be found, with a button that leads back towards the
 * lists.
 */
import { links } from "@/shell/links";
import { goBack } from "@/shell/openPath";
import { Screen } from "@/shell/Screen";
import { EmptyState } from "@/ui/states";

export const ListNotFound = ({ title = "List" }) => (
  <Screen title={title}>
    <EmptyState title="List not found" actionLabel="Back" onAction={() => goBack(links.lists())} />
  </Screen>
);
