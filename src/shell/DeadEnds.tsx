import { useLocalSearchParams } from "expo-router";
import { type ReactNode, useEffect } from "react";
import { View } from "react-native";
import { Button } from "@/ui/Button";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { links } from "./links";
import { goBack, replacePath, returnTo } from "./openPath";
import { Screen } from "./Screen";

const DeadEnd = ({ children }: { children: ReactNode }) => (
  <Screen title="Not found" scroll={false}>
    <Column fill gap="m" pad="xxl" align="center" justify="center">
      {children}
    </Column>
  </Screen>
);

export function NotFoundScreen() {
  return (
    <DeadEnd>
      <Txt kind="title" align="center">
        This page doesn’t exist
      </Txt>
      <Txt kind="label" weight="400" color="textMuted" align="center">
        The link may be old, or the content may have been removed.
      </Txt>
      <Button
        variant="text"
        role="link"
        label="Go to Home"
        onPress={() => returnTo(links.home())}
      />
    </DeadEnd>
  );
}

/** For paths of one segment: "/@name" is a player's profile, anything else is unknown. */
export function HandleRoute() {
  const { handle } = useLocalSearchParams<{ handle: string | string[] }>();
  const text = String((Array.isArray(handle) ? handle[0] : handle) ?? "");
  const isPlayer = text.startsWith("@") && text.length > 1;
  const { theme } = useTheme();

  useEffect(() => {
    if (isPlayer) replacePath(links.profile({ name: text.slice(1) }));
  }, [isPlayer, text]);

  if (isPlayer) return <View style={{ flex: 1, backgroundColor: theme.bg }} />;
  return (
    <DeadEnd>
      <Txt weight="800" align="center" style={{ fontSize: 18, lineHeight: 24 }}>
        That link goes nowhere
      </Txt>
      <Txt kind="label" weight="400" color="textMuted" align="center">
        {text ? `We could not open “${text}”.` : "We could not open that link."}
      </Txt>
      <Button label="Go back" onPress={() => goBack()} />
    </DeadEnd>
  );
}
