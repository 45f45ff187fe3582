import { Children, type ReactNode, type Ref, useEffect, useImperativeHandle, useRef } from "react";
import { ScrollView, type ScrollViewInstance, type ViewStyle } from "react-native";
import { scrollByMouse } from "./dragScroll";
import { rest } from "./drawAhead";
import { QuietBoundary } from "./QuietBoundary";
import { type Space, space } from "./scale";

type RailProps = {
  ref?: Ref<ScrollViewInstance>;
  gap?: Space;
  /** What its page, card or sheet keeps free at the sides. The cards scroll through it; null stops them before it. */
  edge?: Space | null;
  /** For cards that stand otherwise than in a plain row. */
  contentContainerStyle?: ViewStyle;
  children: ReactNode;
};

/** A row of cards or chips that scrolls sideways: by finger, by mouse, and with the focus. */
export function Rail({ ref, gap = "s", edge = "l", contentContainerStyle, children }: RailProps) {
  const scroller = useRef<ScrollViewInstance>(null);
  useImperativeHandle(ref, () => scroller.current as ScrollViewInstance);
  useEffect(() => {
    rest(scroller.current);
    return scrollByMouse(scroller.current);
  }, []);
  const margin = edge ? space[edge] : 0;
  return (
    <ScrollView
      ref={scroller}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={{ flexGrow: 0, marginHorizontal: -margin }}
      contentContainerStyle={[
        { gap: space[gap], paddingHorizontal: margin },
        contentContainerStyle,
      ]}
    >
      {Children.map(children, (card) => (
        <QuietBoundary>{card}</QuietBoundary>
      ))}
    </ScrollView>
  );
}
