import { Drawer } from "expo-router/drawer";
import { useTheme } from "@/ui/theme";
import { DrawerContent } from "./DrawerContent";
import { drawerScreens } from "./drawerScreens";

export function DrawerLayout() {
  const { theme } = useTheme();
  return (
    <Drawer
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
      {drawerScreens.map((name) => (
        <Drawer.Screen key={name} name={name} />
      ))}
    </Drawer>
  );
}
