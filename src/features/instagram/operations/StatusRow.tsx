/*
 * Lays out a label on the left and its value on the right, with an optional verdict shown by
 * colour. Both texts may shrink and wrap to two lines, so a long value does not push the label
 * away.
 */
import { Dot } from "@/ui/Dot";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

type StatusRowProps = {
  label: string;
  value: string;
  /** Nothing for what is neither good nor bad. */
  good?: boolean;
};

/** One fact about the connected account. */
export function StatusRow({ label, value, good }: StatusRowProps) {
  const { theme } = useTheme();
  // Undefined has to be tested first, or a neutral fact would fall through to "danger". The name
  // then colours both the dot and the value.
  const mark = good === undefined ? undefined : good ? "success" : "danger";
  return (
    <Row gap="m" justify="space-between" style={{ minHeight: 32, paddingVertical: space.xs }}>
      <Txt kind="small" color="textMuted" numberOfLines={2} style={{ flexShrink: 1 }}>
        {label}
      </Txt>
      <Row gap="s" style={{ maxWidth: "58%" }}>
        {mark && <Dot color={theme[mark]} />}
        <Txt
          kind="small"
          weight="700"
          color={mark}
          align="right"
          numberOfLines={2}
          style={{ flexShrink: 1 }}
        >
          {value}
        </Txt>
      </Row>
    </Row>
  );
}
