import { useEffect, useEffectEvent, useRef } from "react";
import { View, type ViewInstance } from "react-native";
import { Txt } from "@/ui/Txt";

type FailureLineProps = {
  text: string | undefined;
  /** Gets the line when it appears, so that a long page can scroll to it. */
  onAppear?: (line: ViewInstance) => void;
};

/** Why the last send failed. */
export function FailureLine({ text, onAppear }: FailureLineProps) {
  const line = useRef<ViewInstance>(null);
  // A failure from an earlier visit must not scroll a page that is just opening.
  const known = useRef(text);
  const tell = useEffectEvent(() => {
    if (line.current) onAppear?.(line.current);
  });
  useEffect(() => {
    if (text && text !== known.current) tell();
    known.current = text;
  }, [text]);
  if (!text) return null;
  return (
    <View ref={line} role="alert">
      <Txt kind="small" color="danger">
        {text}
      </Txt>
    </View>
  );
}
