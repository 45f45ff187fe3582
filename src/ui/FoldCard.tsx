import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Card, type HeadingProps, SectionHeading } from "./Card";
import { IconSymbol } from "./IconSymbol";
import { Press } from "./Press";
import { Row } from "./Row";
import { space } from "./scale";
import { useTheme } from "./theme";

type FoldCardProps = HeadingProps & {
  title: string;
  startsOpen?: boolean;
  /** Together with `onToggle`, for cards of which only one is open at a time. */
  open?: boolean;
  onToggle?: (open: boolean) => void;
  /** Only rendered while open. */
  children: ReactNode;
};

/** A card that shows its content when its heading is pressed. What stands on the right isn't a button of its own. */
export function FoldCard(props: FoldCardProps) {
  const { startsOpen = false, onToggle, right, children, ...heading } = props;
  const { theme } = useTheme();
  const [isOpen, setOpen] = useState(startsOpen);
  const open = props.open ?? isOpen;
  const toggle = () => {
    setOpen(!open);
    onToggle?.(!open);
  };
  return (
    <Card padded={false}>
      <Press expanded={open} onPress={toggle} style={styles.head}>
        <SectionHeading
          {...heading}
          right={
            <Row gap="s">
              {right}
              <IconSymbol
                name={open ? "chevron.up" : "chevron.down"}
                size={22}
                color={theme.textDim}
              />
            </Row>
          }
        />
      </Press>
      {open && <View style={styles.content}>{children}</View>}
    </Card>
  );
}

const styles = StyleSheet.create({
  head: { padding: space.l },
  content: { paddingHorizontal: space.l, paddingBottom: space.l, gap: space.m },
});
