/*
 * Fills the list when an account is connected but the service has no threads for it at all. A
 * queue or search that merely finds nothing gets a different text from the inbox.
 */
import { Button } from "@/ui/Button";
import { StateCard } from "./StateCard";

type InstagramEmptyInboxProps = { syncing: boolean; onSync: () => void };

export const InstagramEmptyInbox = ({ syncing, onSync }: InstagramEmptyInboxProps) => (
  <StateCard
    icon="paperplane.fill"
    isMuted
    title="Waiting for the first DM"
    text="Instagram only lets a business reply after the customer starts the conversation. Send the account a test DM, then sync."
  >
    <Button
      variant="secondary"
      icon={syncing ? undefined : "arrow.triangle.2.circlepath"}
      label="Sync inbox"
      busy={syncing}
      busyLabel="Syncing…"
      onPress={onSync}
    />
  </StateCard>
);
