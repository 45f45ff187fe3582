import { usePathname } from "expo-router";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { links } from "@/shell/links";
import { goBack, openPath } from "@/shell/openPath";
import { IconButton } from "@/ui/IconButton";
import { Rail } from "@/ui/Rail";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { useChosenInView } from "@/ui/useChosenInView";
import { usePageQuery } from "@/ui/usePageQuery";
import { activeTool } from "./activeTool";
import { NavPill } from "./NavPill";
import { toolsQuery } from "./queries";

/** The way out of the tools section, and from one tool to the next. */
export function ToolsBar() {
  const { data: tools = [] } = usePageQuery(toolsQuery);
  const active = activeTool(usePathname());
  const { rail, place } = useChosenInView(active);
  const { top, left, right } = useSafeAreaInsets();
  const styles = useThemedStyles(makeStyles);

  const pills = [
    { id: "", name: "All tools", path: links.tools() },
    ...tools.map(({ id, name }) => ({ id, name: name ?? "", path: links.tool(id) })),
  ];
  return (
    <View style={[styles.bar, { paddingTop: top, paddingLeft: left, paddingRight: right }]}>
      <Rail ref={rail} edge={null} contentContainerStyle={styles.content}>
        <IconButton
          icon="chevron.left"
          label="Leave the tools section"
          onPress={() => goBack(links.home())}
        />
        <Row role="tablist" gap="s">
          {pills.map(({ id, name, path }) => (
            <NavPill
              key={path}
              label={name}
              active={id === active}
              onPress={() => openPath(path)}
              onLayout={place(id)}
            />
          ))}
        </Row>
      </Rail>
    </View>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    bar: {
      backgroundColor: theme.surface,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: theme.border,
    },
    content: {
      alignItems: "center",
      gap: space.xs,
      paddingRight: space.l,
      paddingVertical: space.xs,
    },
  });
