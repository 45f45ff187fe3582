/*
 * Shows a button that imports recent plays once the user has agreed. The press itself only opens
 * the question; the write starts from its confirmation, and isPending then keeps the button busy.
 */
import { Button } from "@/ui/Button";
import { confirmAction } from "@/ui/dialogs";
import { useSyncRecentPlays } from "./useSyncRecentPlays";

export function SyncButton({ userId }: { userId: string }) {
  const { write: sync, isPending } = useSyncRecentPlays(userId);
  const ask = () =>
    confirmAction(
      "Sync recent plays?",
      "Pulls your most recent plays from PIUGame. This usually takes a few seconds.",
      () => sync(),
      { confirmLabel: "Sync" },
    );
  return (
    <Button
      small
      variant="secondary"
      label="Sync recent"
      busyLabel="Syncing…"
      busy={isPending}
      onPress={ask}
    />
  );
}
