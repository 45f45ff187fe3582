/*
 * A square icon button that starts sharing and shows a spinner in place of its icon while the
 * picture is being made.
 */
import { ActivityIndicator } from "react-native";
import { t } from "@/i18n/texts";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { useTheme } from "@/ui/theme";

type ShareButtonProps = { disabled: boolean; busy: boolean; onPress: () => void };

export function ShareButton({ disabled, busy, onPress }: ShareButtonProps) {
  const { theme } = useTheme();
  // Either flag fades the button, but only `busy` brings the spinner. `hitSlop` adds 4 on each
  // side, so the 36 wide button reacts across 44.
  return (
    <Press
      label={t("tiers.shareTierImage")}
      dim={0.6}
      hitSlop={4}
      disabled={disabled}
      busy={busy}
      onPress={onPress}
      style={{
        width: 36,
        height: 36,
        alignItems: "center",
        justifyContent: "center",
        opacity: disabled || busy ? 0.4 : 1,
      }}
    >
      {busy ? (
        <ActivityIndicator size="small" color={theme.textMuted} />
      ) : (
        <IconSymbol name="square.and.arrow.up" size={22} color="textMuted" />
      )}
    </Press>
  );
}
