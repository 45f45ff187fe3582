/*
 * Asks for the target grade of one chart in a dialog. It offers the fixed targets as chips with
 * the item's present one selected, and keeps no state: the choice goes to the parent, which writes
 * it and unmounts the dialog.
 */
import { StyleSheet } from "react-native";
import type { SongListItem } from "@/api/records/lists";
import { displaySongTitle } from "@/i18n/songTitles";
import { Chips } from "@/ui/Chips";
import { DialogFrame } from "@/ui/DialogFrame";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { LIST_TARGETS } from "../progress";

/**
 * The target handed over is one of the fixed values, the same text that its chip shows.
 */
type TargetChooserProps = {
  item: SongListItem;
  onChoose: (target: string) => void;
  onClose: () => void;
};

/** What a chart of the list is played for. A choice closes it. */
export function TargetChooser({ item, onChoose, onClose }: TargetChooserProps) {
  return (
    <DialogFrame title="Target grade" onClose={onClose}>
      <Column gap="l" style={styles.content}>
        <Column gap="xs">
          <Txt kind="title" role="heading">
            Target grade
          </Txt>
          <Txt color="textMuted" numberOfLines={1}>
            {displaySongTitle(item.songTitle)}
          </Txt>
        </Column>
        <Row wrap gap="m">
          <Chips
            options={LIST_TARGETS.map((value) => ({ value, label: value }))}
            value={item.target}
            onChange={(target) => {
              // The choice is handed over first and the dialog closes right after, without waiting
              // for a write to finish. A failure therefore can't be shown in here.
              onChoose(target);
              onClose();
            }}
          />
        </Row>
      </Column>
    </DialogFrame>
  );
}

const styles = StyleSheet.create({ content: { padding: space.l } });
