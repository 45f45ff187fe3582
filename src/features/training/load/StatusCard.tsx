/*
 * Shows the training status with its icon and, if known, form as a percentage of base. The
 * service's colour sets the mood of the whole card: the stripe has it as it is, while text, border
 * and background use the ink and tint that markOf derives from it for the current theme. The
 * heading's button and the ratio lead to different help topics.
 */
import { StyleSheet, View } from "react-native";
import type { TrainingModeProfile } from "@/api/records/training";
import { Card } from "@/ui/Card";
import { markOf, readColor, thin } from "@/ui/colors";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { HelpButton } from "../help/HelpButton";
import type { HelpTopic } from "../help/trainingHelp";
import { statusIcon } from "./statusIcons";

type StatusCardProps = { profile: TrainingModeProfile; onHelp: (topic: HelpTopic) => void };

/** What state the player's training is in, and the ratio that tells it. */
export function StatusCard({ profile, onHelp }: StatusCardProps) {
  // While calibrating, that word replaces the status in the title, but the icon still follows the
  // status. The ratio is in percent already and is only rounded: 104.6 reads 105%.
  const { training_status: status, training_ratio: ratio, calibrating } = profile;
  const { theme } = useTheme();
  // The grey is the fallback for a colour that can't be read.
  const color = readColor(profile.training_color, "#94a3b8");
  const { ink, tint } = markOf(theme, color);
  return (
    <Card style={{ backgroundColor: tint, borderColor: thin(ink, 0.5) }}>
      <View style={[styles.stripe, { backgroundColor: color }]} />
      <Row gap="m">
        <Txt kind="display" aria-hidden>
          {statusIcon(status)}
        </Txt>
        <Column fill gap="xxs">
          <Row gap="s">
            <Txt kind="eyebrow" color="textMuted" style={styles.label}>
              TRAINING STATUS
            </Txt>
            <HelpButton topic="zone" onHelp={onHelp} color={ink} />
          </Row>
          <Txt kind="title" color={ink} maxFontSizeMultiplier={1.1}>
            {calibrating ? "Calibrating" : status || "—"}
          </Txt>
        </Column>
        {typeof ratio === "number" && (
          <Press
            label={`Form is ${Math.round(ratio)}% of base`}
            hint="Explains this figure"
            hitSlop={6}
            onPress={() => onHelp("training_ratio")}
            style={styles.ratio}
          >
            <Txt kind="display" color={ink} tabular>
              {Math.round(ratio)}
              <Txt kind="heading" color={ink}>
                %
              </Txt>
            </Txt>
            <Txt kind="caption" color="textMuted">
              FORM / BASE ?
            </Txt>
          </Press>
        )}
      </Row>
    </Card>
  );
}

/**
 * The stripe is positioned absolutely, so it takes no room from the row beside it. The label may
 * shrink, which keeps the help button in view when the text is large.
 */
const styles = StyleSheet.create({
  stripe: { position: "absolute", top: 0, bottom: 0, left: 0, width: 3 },
  label: { flexShrink: 1 },
  ratio: { alignItems: "flex-end" },
});
