import { Children, type ReactNode } from "react";
import { useWindowDimensions } from "react-native";
import { Column, Row } from "./Row";

/**
 * Short fields beside each other, or below each other where large text needs the width. They stay on one line where a
 * label takes two.
 */
export function FieldPair({ children }: { children: ReactNode }) {
  const { fontScale } = useWindowDimensions();
  return (
    <Row gap="m" align="flex-end" wrap>
      {Children.map(children, (field) => (
        <Column fill style={{ flexBasis: 108 * fontScale }}>
          {field}
        </Column>
      ))}
    </Row>
  );
}
