/*
 * Warns about a connection that is in trouble and offers the one remedy the app has. The inbox
 * shows it when the webhook isn't subscribed or when the status carries a last_error. That error
 * is the more exact text, so it wins over the general sentence. Repair appears only without a
 * subscription: with webhook_subscribed true and a last_error, the banner is text alone.
 */
import { StyleSheet } from "react-native";
import type { InstagramStatus } from "@/api/records/instagram";
import { Button } from "@/ui/Button";
import { IconSymbol } from "@/ui/IconSymbol";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

type InstagramHealthBannerProps = {
  status: InstagramStatus;
  repairing: boolean;
  onRepair: () => void;
};

/** Why messages may be missing, or don't go out. */
export function InstagramHealthBanner({ status, repairing, onRepair }: InstagramHealthBannerProps) {
  const { theme } = useTheme();
  return (
    <Row
      gap="s"
      style={[styles.box, { backgroundColor: theme.dangerBg, borderColor: theme.dangerBorder }]}
    >
      <IconSymbol name="info.circle" size={18} color="danger" />
      <Txt kind="small" color="danger" numberOfLines={3} style={styles.words}>
        {status.last_error || "Meta has not confirmed the webhook subscription."}
      </Txt>
      {!status.webhook_subscribed && (
        <Button
          small
          variant="danger"
          label="Repair"
          busy={repairing}
          busyLabel="Repairing…"
          onPress={onRepair}
        />
      )}
    </Row>
  );
}

const styles = StyleSheet.create({
  box: { padding: space.m, borderRadius: radius.m, borderWidth: 1 },
  words: { flex: 1 },
});
