/*
 * Lays the app's pages into a drawer that comes in from the right, over the page. Its screens are
 * drawn from the list of route names, and its content is drawn by DrawerContent. A swipe doesn't
 * open it, so that is left to code.
 */
import { Drawer } from "expo-router/drawer";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useTheme } from "@/ui/theme";
import { DrawerContent } from "./DrawerContent";
import { useScreenNames } from "./routes";
import { useAuth } from "./session";

export function DrawerLayout() {
  const { theme } = useTheme();
  const { user } = useAuth();
  // The inset widens the drawer: with 44 at the right it is 264 wide.
  const { right } = useSafeAreaInsets();
  const screens = useScreenNames("./(drawer)/_layout.tsx", "(tabs)");
  return (
    <Drawer
      // Visited pages stay mounted; for another user they have to start over.
      key={user?.id}
      // Back leads to the previous page, not home.
      backBehavior="history"
      drawerContent={DrawerContent}
      screenOptions={{
        headerShown: false,
        drawerPosition: "right",
        drawerType: "front",
        swipeEnabled: false,
        drawerStyle: { width: 220 + right, backgroundColor: theme.surface },
        sceneStyle: { backgroundColor: theme.bg },
      }}
    >
      {screens.map((name) => (
        <Drawer.Screen key={name} name={name} />
      ))}
    </Drawer>
  );
}
