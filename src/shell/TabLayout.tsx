/*
 * Draws the app's bottom tabs and frames each page that lies in them. A single list feeds the
 * routes, the buttons of the bar and the order in which unopened tabs are drawn ahead. Each page
 * learns from its frame how much room the bar takes below it and whether it is just being drawn
 * ahead. A press on a button goes to the bar, which switches by a navigation action or, where it
 * finds no route, by a path.
 */
import { useNavigationContainerRef } from "expo-router";
import { type BottomTabBarProps, Tabs } from "expo-router/js-tabs";
import { CommonActions } from "expo-router/react-navigation";
import { type ReactNode, use } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { TextKey } from "@/i18n/en";
import { t } from "@/i18n/texts";
import { TabScene, TabScenes } from "@/platform/TabScene";
import { colorOf } from "@/ui/colors";
import type { IconName } from "@/ui/glyphs";
import { IconSymbol } from "@/ui/IconSymbol";
import { InFront } from "@/ui/InFront";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { HapticTab } from "./HapticTab";
import { openPath } from "./openPath";
import { ProfileTabIcon } from "./ProfileTabIcon";
import { RoomBelow } from "./Screen";
import { AheadTab, TabsAhead } from "./TabsAhead";

/**
 * Without an icon, the button shows `ProfileTabIcon` instead.
 */
type Tab = { name: string; label: TextKey; icon?: IconName };

/**
 * The order counts twice: the buttons stand in it, and TabsAhead takes the first name that hasn't
 * been opened. A name has to equal its route's name, or the button would neither find the route
 * nor light up.
 */
const tabs: Tab[] = [
  { name: "index", label: "nav.home", icon: "house.fill" },
  { name: "feed", label: "nav.feed", icon: "bubble.left.and.bubble.right.fill" },
  { name: "songs", label: "nav.songs", icon: "music.note" },
  { name: "tiers", label: "nav.tiers", icon: "trophy.fill" },
  { name: "profile", label: "nav.profile" },
];

const names = tabs.map(({ name }) => name);

/**
 * TabsAhead has to stay outside, because TabPage reads `AheadTab` from it. The costly tab is drawn
 * ahead only once the connection has turned out not to be metered.
 */
export function TabLayout() {
  const { theme } = useTheme();
  return (
    <TabsAhead names={names} costly="profile">
      <TabScenes>
        <Tabs
          backBehavior="history"
          tabBar={(props) => <TabBar {...props} />}
          screenLayout={({ route, children }) => <TabPage name={route.name}>{children}</TabPage>}
          screenOptions={{
            headerShown: false,
            sceneStyle: { backgroundColor: theme.bg },
          }}
        >
          {tabs.map(({ name }) => (
            <Tabs.Screen key={name} name={name} />
          ))}
        </Tabs>
      </TabScenes>
    </TabsAhead>
  );
}

type TabPageProps = { name: string; children: ReactNode };

/**
 * `AheadTab` holds one name at most, and none while a touch interrupts the drawing. With a bottom
 * inset of 34, the room below is 56 + 34 = 90, so a keyboard of 300 leaves a Screen a margin of
 * 210.
 */
const TabPage = ({ name, children }: TabPageProps) => (
  <TabScene>
    <RoomBelow value={barHeight + useBarEdge()}>
      <InFront isAhead={use(AheadTab) === name}>{children}</InFront>
    </RoomBelow>
  </TabScene>
);

/**
 * Without the edge below, which TabPage and TabBar both add. The two sums must stay equal, or
 * pages would misjudge what the keyboard covers.
 */
const barHeight = 56;
/** Keeps the bar clear of the phone's own controls. */
const useBarEdge = () => Math.max(useSafeAreaInsets().bottom, 6);

function TabBar({ state }: BottomTabBarProps) {
  const navigation = useNavigationContainerRef();
  const { theme } = useTheme();
  const { left, right } = useSafeAreaInsets();
  const bottom = useBarEdge();
  const current = state.routes[state.index]?.name;

  // Passes on the params that the tab's route already has, so that a switch doesn't drop them.
  const open = (name: string) => {
    const route = state.routes.find((each) => each.name === name);
    if (!route) return openPath(`/${name}`);
    // The usual way tells all pages that a change is waiting before it tells them of the change.
    navigation.current?.dispatchSync(CommonActions.navigate(name, route.params));
  };

  return (
    <View
      role="tablist"
      style={{
        flexDirection: "row",
        height: barHeight + bottom,
        paddingTop: 6,
        paddingBottom: bottom,
        paddingLeft: left,
        paddingRight: right,
        backgroundColor: theme.surface,
        borderTopWidth: 1,
        borderTopColor: theme.border,
      }}
    >
      {tabs.map((tab) => (
        <TabButton
          key={tab.name}
          tab={tab}
          focused={tab.name === current}
          onPress={() => open(tab.name)}
        />
      ))}
    </View>
  );
}

type TabButtonProps = { tab: Tab; focused: boolean; onPress: () => void };

function TabButton({ tab, focused, onPress }: TabButtonProps) {
  const { theme } = useTheme();
  // Shared by icon and label, so that both show which tab is open.
  const color = colorOf(theme, focused ? "accent" : "textMuted");
  return (
    <HapticTab
      label={t(tab.label)}
      selected={focused}
      onPress={onPress}
      style={{ flex: 1, alignItems: "center", justifyContent: "space-between" }}
    >
      {tab.icon ? (
        <IconSymbol name={tab.icon} size={28} color={color} />
      ) : (
        <ProfileTabIcon color={color} focused={focused} />
      )}
      <Txt
        // The bar has a fixed height, and five labels have to fit side by side.
        allowFontScaling={false}
        color={color}
        weight="600"
        style={{ fontSize: 10, lineHeight: 13 }}
      >
        {t(tab.label)}
      </Txt>
    </HapticTab>
  );
}
