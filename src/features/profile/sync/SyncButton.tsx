import { ActivityIndicator } from "react-native";
import { Button } from "@/ui/Button";
import { confirmAction } from "@/ui/dialogs";
import { useTheme } from "@/ui/theme";
import { useSyncRecentPlays } from "./useSyncRecentPlays";

export function SyncButton({ userId }: { userId: string }) {
  const { theme } = useTheme();
  const { write: sync, isPending } = useSyncRecentPlays(userId);
  const ask = () =>
    confirmAction(
      "Sync recent plays?",
      "Pulls your most recent plays from PIUGame. This usually takes a few seconds.",
      () => sync(),
      { confirmLabel: "Sync" },
    );
  return (
    <>
      <Button
        small
        variant="secondary"
        label={isPending ? "Syncing…" : "Sync recent"}
        disabled={isPending}
        onPress={ask}
      />
      {isPending && <ActivityIndicator size="small" color={theme.spinner} />}
    </>
  );
}
