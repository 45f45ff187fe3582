/*
 * Renders two segmented controls in a wrapping row, one for the release and one for the play mode.
 * It keeps no state: the parent passes both values in and gets each choice back through its
 * callback.
 */
import { Row } from "@/ui/Row";
import { type SegmentOption, Segments } from "@/ui/Segments";
import type { ModeFilter, ReleaseFilter } from "./library";

const releases: SegmentOption<ReleaseFilter>[] = [
  { value: "all", label: "All songs" },
  { value: "phoenix2", label: "Phoenix 2", accessibilityLabel: "Phoenix 2 songs" },
];

/**
 * The empty string stands for no restriction by mode. The visible labels are single letters, so
 * each option needs an accessibilityLabel that says the mode in full.
 */
const modes: SegmentOption<ModeFilter>[] = [
  { value: "", label: "All", accessibilityLabel: "All modes" },
  { value: "Single", label: "S", accessibilityLabel: "Singles only", color: "#C72C4D" },
  { value: "Double", label: "D", accessibilityLabel: "Doubles only", color: "#0E8F50" },
  { value: "CoOp", label: "C", accessibilityLabel: "Co-op only", color: "#087A91" },
];

type ReleaseFilterControlProps = {
  value: ReleaseFilter;
  onChange: (value: ReleaseFilter) => void;
  modeValue: ModeFilter;
  onModeChange: (value: ModeFilter) => void;
};

export const ReleaseFilterControl = (props: ReleaseFilterControlProps) => (
  <Row wrap gap="s" justify="space-between">
    <Segments fit look="accent" options={releases} value={props.value} onChange={props.onChange} />
    <Segments
      fit
      look="pills"
      options={modes}
      value={props.modeValue}
      onChange={props.onModeChange}
    />
  </Row>
);
