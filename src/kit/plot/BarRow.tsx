import { ProgressBar } from "@/ui/ProgressBar";
import { Column, Row } from "@/ui/Row";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";

type BarRowProps = {
  label: string;
  /** The figure in words. */
  text: string;
  note?: string;
  /** The length of the bar, of 1. */
  share: number;
  /** The least length, so that a small figure still shows a bar. */
  least?: number;
  color?: string;
};

/** One of several bars below each other, with its name and figure above it. */
export const BarRow = ({ label, text, note, share, least = 0, color }: BarRowProps) => (
  <Column gap="xs" {...spoken([label, text, note].filter(Boolean).join(", "))}>
    <Row gap="s" align="baseline">
      <Column fill>
        <Txt kind="small" numberOfLines={2}>
          {label}
        </Txt>
        {!!note && (
          <Txt kind="caption" color="textDim" numberOfLines={1}>
            {note}
          </Txt>
        )}
      </Column>
      <Txt kind="small" weight="700" tabular>
        {text}
      </Txt>
    </Row>
    <ProgressBar value={Math.max(least, share)} color={color} height={6} />
  </Column>
);
