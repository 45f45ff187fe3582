import { useQuery } from "@tanstack/react-query";
import { useIsFocused, useNavigation } from "expo-router";
import { DrawerActions } from "expo-router/react-navigation";
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { IconName } from "@/ui/glyphs";
import { IconSymbol } from "@/ui/IconSymbol";
import { PumpTavoroLogo } from "@/ui/Logo";
import { Press } from "@/ui/Press";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { links } from "./links";
import { NotificationTray } from "./NotificationTray";
import {
  badgeRefetchMs,
  inboxBadgeQuery,
  invitationCount,
  notificationsQuery,
  unreadCount,
  unreadMessages,
} from "./notifications";
import { openPath } from "./openPath";
import { useAuth } from "./session";

type TopBarProps = { rightExtra?: ReactNode; showBrand?: boolean; iconColor?: string };

/** The head of the main screens. It leaves the phone's status bar to the screen. */
export function TopBar({ rightExtra, showBrand = true, iconColor }: TopBarProps) {
  const { theme } = useTheme();
  const { user } = useAuth();
  const navigation = useNavigation();
  const [trayOpen, setTrayOpen] = useState(false);
  // Screens stay mounted below others; only the one in sight keeps asking, and at once when it comes back.
  const polling = { refetchInterval: badgeRefetchMs, subscribed: useIsFocused() };
  const tray = useQuery({ ...notificationsQuery(user?.id), ...polling });
  const inbox = useQuery({ ...inboxBadgeQuery(user?.id), ...polling });
  const color = iconColor ?? theme.text;
  return (
    <View style={styles.bar}>
      {showBrand && (
        <Press role="link" dim={0.6} hitSlop={4} onPress={() => openPath(links.home())}>
          <PumpTavoroLogo size={36} />
        </Press>
      )}
      <View style={styles.cluster}>
        {rightExtra}
        <IconBtn
          icon="message.fill"
          accessibilityLabel="Messages"
          badge={unreadMessages(inbox.data)}
          badgeTone="cyan"
          color={color}
          onPress={() => openPath(links.messages())}
        />
        <IconBtn
          icon="bell.fill"
          accessibilityLabel="Notifications"
          badge={unreadCount(tray.data) + invitationCount(tray.data)}
          color={color}
          onPress={() => setTrayOpen(true)}
        />
        <IconBtn
          icon="line.horizontal.3"
          accessibilityLabel="Open menu"
          color={color}
          onPress={() => navigation.dispatch(DrawerActions.openDrawer())}
        />
      </View>
      <NotificationTray
        visible={trayOpen}
        onClose={() => setTrayOpen(false)}
        userId={user?.id ?? null}
      />
    </View>
  );
}

type IconBtnProps = {
  icon: IconName;
  onPress: () => void;
  badge?: number;
  badgeTone?: "red" | "cyan";
  color: string;
  accessibilityLabel: string;
};

export function IconBtn(props: IconBtnProps) {
  const { icon, onPress, badge = 0, badgeTone = "red", color, accessibilityLabel } = props;
  return (
    <Press label={accessibilityLabel} dim={0.6} hitSlop={8} onPress={onPress} style={styles.button}>
      <IconSymbol name={icon} size={22} color={color} />
      {badge > 0 && (
        <View style={[styles.badge, styles[badgeTone]]}>
          <Txt kind="caption" weight="900" color="#ffffff" style={styles.digits}>
            {badge > 99 ? "99+" : badge}
          </Txt>
        </View>
      )}
    </Press>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", flex: 1, minHeight: 44 },
  cluster: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "flex-end",
    flex: 1,
    minWidth: 0,
    gap: space.xs,
  },
  button: { width: 36, height: 36, alignItems: "center", justifyContent: "center" },
  badge: {
    position: "absolute",
    top: 0,
    right: 0,
    minWidth: 16,
    height: 16,
    paddingHorizontal: space.xs,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.full,
  },
  red: { backgroundColor: "#ef4444" },
  cyan: { backgroundColor: "#06b6d4" },
  digits: { fontSize: 10, lineHeight: 14 },
});
