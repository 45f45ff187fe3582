/*
 * Shows the registered rival as a PlayerCard with a remove button. The card itself has no press;
 * the button only calls onRemove, and disabled blocks it.
 */
import type { PiugameRival } from "@/api/records/siteAccount";
import { IconButton } from "@/ui/IconButton";
import { useTheme } from "@/ui/theme";
import { PlayerCard } from "./PlayerCard";

/**
 * The rival's name may be missing, so the button's label then says "this player".
 */
type RivalCardProps = { rival: PiugameRival; disabled: boolean; onRemove: () => void };

export function RivalCard({ rival, disabled, onRemove }: RivalCardProps) {
  const { theme } = useTheme();
  return (
    <PlayerCard
      player={rival}
      since={rival.registered_at}
      right={
        <IconButton
          icon="trash"
          label={`Remove ${rival.name || "this player"} as rival`}
          color="danger"
          disabled={disabled}
          onPress={onRemove}
          style={{ backgroundColor: theme.dangerBg }}
        />
      }
    />
  );
}
