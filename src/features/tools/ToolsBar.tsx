/*
 * Draws a back button and a scrolling row of pills, one for the list of all tools and one for each
 * tool. The path decides which pill is active, so pressing one only opens its path and no choice
 * is stored here. `useChosenInView` gets the active id, and through `place` the layout of each
 * pill.
 */
import { usePathname } from "expo-router";
import { StyleSheet, View } from "react-native";
import { links } from "@/shell/links";
import { goBack, openPath } from "@/shell/openPath";
import { IconButton } from "@/ui/IconButton";
import { Rail } from "@/ui/Rail";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { useChosenInView } from "@/ui/useChosenInView";
import { usePageQuery } from "@/ui/usePageQuery";
import { activeTool } from "./activeTool";
import { NavPill } from "./NavPill";
import { toolsQuery } from "./queries";

/** The way out of the tools section, and from one tool to the next. */
export function ToolsBar() {
  // Until the tools have come, or if they fail to, the bar has just the pill "All tools".
  const { data: tools = [] } = usePageQuery(toolsQuery);
  const active = activeTool(usePathname());
  const { rail, place } = useChosenInView(active);

  // The empty id is what `activeTool` returns for "/tools", so the first pill is active on the
  // list itself.
  const pills = [
    { id: "", name: "All tools", path: links.tools() },
    ...tools.map(({ id, name }) => ({ id, name: name ?? "", path: links.tool(id) })),
  ];
  return (
    <Row gap="xs" style={styles.bar}>
      <IconButton
        icon="chevron.left"
        size={24}
        label="Leave the tools section"
        onPress={() => goBack(links.home())}
      />
      <View style={styles.pills}>
        <Rail ref={rail} edge={null}>
          <Row role="tablist" gap="s" style={styles.row}>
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
    </Row>
  );
}

// The way back stands where a page's title has its own, and the pills scroll to the edge.
const styles = StyleSheet.create({
  bar: { marginLeft: space.xs - space.l, marginRight: -space.l },
  pills: { flex: 1, minWidth: 0 },
  row: { paddingRight: space.l, paddingVertical: space.xs },
});
