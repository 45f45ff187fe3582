/*
 * Shows the texts of one help topic in a bottom sheet, with a card for each section.
 */
import { BottomSheet } from "@/ui/BottomSheet";
import { Card } from "@/ui/Card";
import { Txt } from "@/ui/Txt";
import { type HelpTopic, TRAINING_HELP } from "./trainingHelp";

/**
 * The sheet is visible for as long as it is mounted, so the parent opens it by rendering it with a
 * topic and has to stop rendering it in `onClose`.
 */
type HelpSheetProps = { topic: HelpTopic; onClose: () => void };

/** Explains one figure of the training page. */
export function HelpSheet({ topic, onClose }: HelpSheetProps) {
  // `HelpTopic` admits only keys of `TRAINING_HELP`, so the lookup needs no fallback.
  const { title, subtitle, sections } = TRAINING_HELP[topic];
  return (
    <BottomSheet visible onClose={onClose} title={title} subtitle={subtitle}>
      {sections.map(({ label, body }) => (
        <Card key={label} eyebrow={label}>
          <Txt kind="small">{body}</Txt>
        </Card>
      ))}
    </BottomSheet>
  );
}
