import { Drawer } from "expo-router/drawer";
import { useState } from "react";
import { useTheme } from "@/ui/theme";
import { DrawerContent } from "./DrawerContent";
import { drawerScreens } from "./drawerScreens";
import { useAuth } from "./session";

export function DrawerLayout() {
  const { theme } = useTheme();
  const owner = useOwner();
  return (
    <Drawer
      // Visited pages stay drawn, and would go on showing what they hold of the user before.
      key={owner}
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

/** The user of this run, also for the moment between signing out and leaving the page. */
function useOwner() {
  const { user } = useAuth();
  const [owner, setOwner] = useState(user?.id);
  if (user && user.id !== owner) setOwner(user.id);
  return owner;
}
