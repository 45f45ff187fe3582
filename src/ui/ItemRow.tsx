import { type ReactNode, useState } from "react";
import {
  type LayoutRectangle,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from "react-native";
import { Press, type PressProps } from "./Press";
import { Column, listRow, Row } from "./Row";
import { type Space, space, touchSize } from "./scale";
import { described } from "./spoken";
import { Txt, type TxtProps } from "./Txt";

export type ItemRowProps = Pick<PressProps, "onPress" | "role" | "disabled"> & {
  /** The title in words, if it doesn't tell enough. The rest of the row is read after it. */
  label?: string;
  /** Before the picture: a place, a medal. */
  left?: ReactNode;
  titleKind?: TxtProps["kind"];
  /** Below the title; a text is drawn small, on one line unless letters are large. */
  line?: ReactNode;
  /** At the end, read and pressed together with the row: a score, an age. */
  right?: ReactNode;
  /** Behind the row, with a press of its own: a button. */
  action?: ReactNode;
  /** The action stands before `right`, whose column would break where only some rows have one. */
  actionFirst?: boolean;
  /** Reaches from edge to edge of its list. */
  wide?: boolean;
  gap?: Space;
};

type Props = ItemRowProps & {
  picture: ReactNode;
  title: ReactNode;
};

/** A picture, a title with a line below it, and what stands at the end: the rows of people and of charts. */
export function ItemRow(props: Props) {
  const { left, picture, title, titleKind = "label", line, right, action, wide, gap = "m" } = props;
  const { onPress, role, label, disabled } = props;
  const isInside = !!action && !!props.actionFirst;
  const [end, setEnd] = useState<LayoutRectangle>();
  const style = [
    styles.row,
    onPress && styles.touched,
    wide && listRow,
    { gap: space[gap] },
    !!action && !isInside && styles.beside,
  ];
  const content = (
    <>
      {left}
      {picture}
      <Column style={rowWords}>
        <Txt {...(label && described(label))} kind={titleKind} numberOfLines={1}>
          {title}
        </Txt>
        {typeof line === "string" ? <FactsLine text={line} /> : line}
      </Column>
      {!!right && (
        <View
          onLayout={isInside ? ({ nativeEvent }) => setEnd(nativeEvent.layout) : undefined}
          style={[styles.right, isInside && styles.behindAction]}
        >
          {right}
        </View>
      )}
    </>
  );
  const row = onPress ? (
    <Press onPress={onPress} role={role} disabled={disabled} style={style}>
      {content}
    </Press>
  ) : (
    <View style={style}>{content}</View>
  );
  if (!action) return row;
  if (isInside) {
    const place = end ? { left: end.x, top: end.y, height: end.height } : { opacity: 0 };
    return (
      <View>
        {row}
        <View style={[styles.inside, place]}>{action}</View>
      </View>
    );
  }
  return (
    <Row gap="s" style={wide && styles.wideBeside}>
      {row}
      {action}
    </Row>
  );
}

/** Several facts below a title. Large letters take a second line, or would lose the last one. */
export function FactsLine({ text }: { text: string }) {
  const { fontScale } = useWindowDimensions();
  if (!text) return null;
  return (
    <Txt kind="small" color="textMuted" numberOfLines={fontScale > 1.15 ? 2 : 1}>
      {text}
    </Txt>
  );
}

/**
 * In a row that wraps: where large letters or a narrow phone leave too little for the title, the right side goes below.
 * Never with `flexShrink`: phones take a row's only child that grows and shrinks as 0 wide, and nothing would go below.
 */
export const rowWords: ViewStyle = { flexGrow: 1, flexBasis: 70, minWidth: 0, maxWidth: "100%" };

const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", alignContent: "center" },
  right: { marginLeft: "auto" },
  behindAction: { paddingLeft: touchSize },
  inside: {
    position: "absolute",
    width: touchSize,
    alignItems: "center",
    justifyContent: "center",
  },
  touched: { minHeight: touchSize },
  beside: { flex: 1, minWidth: 0, paddingRight: 0 },
  wideBeside: { paddingRight: listRow.paddingHorizontal },
});
