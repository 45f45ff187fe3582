import { Drawer } from "expo-router/drawer";
import { useTheme } from "@/ui/theme";
import { DrawerContent } from "./DrawerContent";
import { useScreenNames } from "./routes";
import { useAuth } from "./session";

export function DrawerLayout() {
  const { theme } = useTheme();
  const { user } = useAuth();
  const screens = useScreenNames("./(drawer)/_layout.tsx", "(tabs)");
  return (
    <Drawer
      // Visited pages stay drawn, and would go on showing what they hold of the user before.
      key={user?.id}
      // Back goes where the user came from, not home.
      backBehavior="history"
      drawerContent={DrawerContent}
      screenOptions={{
        headerShown: false,
        drawerPosition: "right",
        drawerType: "front",
        swipeEnabled: false,
        drawerStyle: { width: 220, backgroundColor: theme.surface },
        sceneStyle: { backgroundColor: theme.bg },
        freezeOnBlur: true,
      }}
    >
      {screens.map((name) => (
        <Drawer.Screen key={name} name={name} />
      ))}
    </Drawer>
  );
}
