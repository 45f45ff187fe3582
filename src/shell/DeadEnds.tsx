import { useRoute } from "expo-router";
import { type ReactNode, useEffect } from "react";
import { View } from "react-native";
import { Button } from "@/ui/Button";
import { Column } from "@/ui/Row";
import { EmptyState } from "@/ui/states";
import { useTheme } from "@/ui/theme";
import { links } from "./links";
import { goBack, replacePath, returnTo } from "./openPath";
import { Screen } from "./Screen";

type DeadEndProps = { title: string; text: string; children: ReactNode };

const DeadEnd = ({ title, text, children }: DeadEndProps) => (
  <Screen title="Not found" scroll={false}>
    <Column fill align="center" justify="center">
      <EmptyState title={title} body={text} />
      {children}
    </Column>
  </Screen>
);

export function NotFoundScreen() {
  return (
    <DeadEnd
      title="This page doesn’t exist"
      text="The link may be old, or the content may have been removed."
    >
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
  // `useLocalSearchParams` decodes once more, which some names don't survive.
  const { handle: text } = useRoute().params as { handle: string };
  const isPlayer = text.startsWith("@") && text.length > 1;
  const { theme } = useTheme();

  useEffect(() => {
    if (isPlayer) replacePath(links.profile({ name: text.slice(1) }));
  }, [isPlayer, text]);

  // The effect above runs only after this render, so a bare ground fills the gap; otherwise the
  // dead end would flash up first.
  if (isPlayer) return <View style={{ flex: 1, backgroundColor: theme.bg }} />;
  return (
    <DeadEnd
      title="That link goes nowhere"
      text={text ? `We could not open “${text}”.` : "We could not open that link."}
    >
      <Button label="Go back" onPress={() => goBack()} />
    </DeadEnd>
  );
}
