import { useRef, useState } from "react";
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  useWindowDimensions,
  View,
} from "react-native";
import type { Id } from "@/api/address";
import type { LiveChatMessage } from "@/api/records/live";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useAfterChange } from "@/ui/useAfterChange";
import { Arrival } from "./Arrival";
import { ChatRow } from "./ChatRow";
import { headButton } from "./headButton";
import { chatHeight } from "./room";
import { useIsNew } from "./useIsNew";

/** More would take a cheap phone too long. */
const mostLines = 30;

/** From here on the end counts as in view. */
const nearEnd = 40;

type ChatSectionProps = {
  messages: readonly LiveChatMessage[];
  hostUserId: Id | undefined;
};

/** The chat. It follows the newest line until somebody scrolls up to read. */
export function ChatSection({ messages, hostUserId }: ChatSectionProps) {
  const viewport = useRef<ScrollViewInstance>(null);
  const lastOffset = useRef(0);
  const [follows, setFollows] = useState(true);
  const maxHeight = chatHeight(useWindowDimensions().height);
  const isNew = useIsNew(messages);
  const lines = messages.slice(-mostLines);
  const newest = lines.at(-1)?.id;

  // A new line may be as high as the one it has pushed out.
  useAfterChange(follows && newest, () => {
    if (follows) viewport.current?.scrollToEnd({ animated: true });
  });

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const rest = contentSize.height - layoutMeasurement.height - contentOffset.y;
    if (rest < nearEnd) setFollows(true);
    // On its way down to a new line, it is far from the end as well.
    else if (contentOffset.y < lastOffset.current) setFollows(false);
    lastOffset.current = contentOffset.y;
  };

  return (
    <Card
      eyebrow="CHAT"
      right={
        <Row gap="s">
          {!follows && (
            <View style={headButton}>
              <Button
                small
                icon="chevron.down"
                label="Latest"
                accessibilityLabel="Jump to latest chat message"
                onPress={() => setFollows(true)}
              />
            </View>
          )}
          <Txt kind="caption" color="textDim" tabular>
            {messages.filter(({ is_system }) => !is_system).length}
          </Txt>
        </Row>
      }
    >
      <ScrollView
        ref={viewport}
        role="list"
        accessibilityLabel="Live chat messages"
        nestedScrollEnabled
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={120}
        onScroll={onScroll}
        // The last event of a fling may fall to the throttle.
        onMomentumScrollEnd={onScroll}
        onContentSizeChange={() => follows && viewport.current?.scrollToEnd({ animated: false })}
        // What is being read stays where it is while older lines leave. Browsers do this by themselves.
        maintainVisibleContentPosition={follows ? undefined : { minIndexForVisible: 0 }}
        style={[{ maxHeight }, follows && styles.follows]}
        contentContainerStyle={styles.lines}
      >
        {lines.map((line) => (
          <QuietBoundary key={line.id}>
            <Arrival isNew={isNew(line)}>
              <ChatRow message={line} hostUserId={hostUserId} />
            </Arrival>
          </QuietBoundary>
        ))}
      </ScrollView>
    </Card>
  );
}

const styles = StyleSheet.create({
  lines: { gap: space.m },
  follows: { overflowAnchor: "none" } as object,
});
