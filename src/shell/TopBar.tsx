import { type ReactNode, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { type Color, inkOf } from "@/ui/colors";
import type { IconName } from "@/ui/glyphs";
import { IconSymbol } from "@/ui/IconSymbol";
import { useIsInFront } from "@/ui/InFront";
import { PumpTavoroLogo } from "@/ui/Logo";
import { Press } from "@/ui/Press";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { usePageQuery } from "@/ui/usePageQuery";
import { links } from "./links";
import { Menu } from "./Menu";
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

type TopBarProps = { rightExtra?: ReactNode; showBrand?: boolean; iconColor?: Color };

/** The header of the main screens. The screen adds the status bar's inset. */
export function TopBar({ rightExtra, showBrand = true, iconColor }: TopBarProps) {
  const { user } = useAuth();
  const [open, setOpen] = useState<"tray" | "menu">();
  const close = () => setOpen(undefined);
  // A notification of the phone may open another page meanwhile. Only that closes: a page that has just come back is told
  // a moment later, and what was pressed since stays open.
  const isInFront = useIsInFront();
  useEffect(() => {
    if (!isInFront) setOpen(undefined);
  }, [isInFront]);
  // Every page has its own bar, so a newly mounted one only refetches what is stale.
  const polling = { refetchInterval: badgeRefetchMs, refetchOnMount: true };
  const tray = usePageQuery({ ...notificationsQuery(user?.id), ...polling });
  const inbox = usePageQuery({ ...inboxBadgeQuery(user?.id), ...polling });
  const color = iconColor ?? "text";
  return (
    <View style={styles.bar}>
      <View style={styles.brand}>{showBrand && <Brand />}</View>
      <View style={styles.cluster}>
        {rightExtra}
        <IconBtn
          icon="message.fill"
          accessibilityLabel="Messages"
          badge={unreadMessages(inbox.data, user?.blocked_user_ids)}
          badgeTone="cyan"
          color={color}
          onPress={() => openPath(links.messages())}
        />
        <IconBtn
          icon="bell.fill"
          accessibilityLabel="Notifications"
          badge={unreadCount(tray.data) + invitationCount(tray.data)}
          color={color}
          onPress={() => setOpen("tray")}
        />
        <IconBtn
          icon="line.horizontal.3"
          accessibilityLabel="Open menu"
          color={color}
          onPress={() => setOpen("menu")}
        />
      </View>
      <NotificationTray visible={open === "tray"} onClose={close} userId={user?.id ?? null} />
      <Menu visible={open === "menu"} onClose={close} />
    </View>
  );
}

const logoHeight = 36;
/** Including the dark plate it has in the light theme. */
const logoWidth = 148;

/** The logo, which leads home. It shrinks on phones too narrow for it and all buttons. */
function Brand() {
  const [room, setRoom] = useState(logoWidth);
  const size = Math.min(logoHeight, Math.floor((logoHeight * room) / logoWidth));
  const isWide = size >= 24;
  return (
    <View onLayout={({ nativeEvent }) => setRoom((now) => nativeEvent.layout.width || now)}>
      <Press
        role="link"
        label="Tavoro home"
        dim={0.6}
        hitSlop={4}
        onPress={() => openPath(links.home())}
        style={styles.logo}
      >
        <PumpTavoroLogo
          variant={isWide ? "horizontal" : "icon"}
          size={isWide ? size : logoHeight}
        />
      </Press>
    </View>
  );
}

type IconBtnProps = {
  icon: IconName;
  onPress: () => void;
  badge?: number;
  badgeTone?: "red" | "cyan";
  color: Color;
  accessibilityLabel: string;
};

export function IconBtn(props: IconBtnProps) {
  const { icon, onPress, badge = 0, badgeTone = "red", color, accessibilityLabel } = props;
  const { theme } = useTheme();
  return (
    <Press
      label={badge > 0 ? `${accessibilityLabel}, ${badge} new` : accessibilityLabel}
      dim={0.6}
      // Not into the next one: Android would open that.
      hitSlop={{ top: space.s, bottom: space.s, left: space.xs, right: space.xs }}
      onPress={onPress}
      style={styles.button}
    >
      <IconSymbol name={icon} size={22} color={color} />
      {badge > 0 && (
        <View style={[styles.badge, { backgroundColor: inkOf(theme, grounds[badgeTone]) }]}>
          <Txt
            kind="caption"
            weight="900"
            color="#ffffff"
            allowFontScaling={false}
            style={styles.digits}
          >
            {badge > 99 ? "99+" : badge}
          </Txt>
        </View>
      )}
    </Press>
  );
}

const grounds = { red: "#ef4444", cyan: "#06b6d4" } as const;

const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", flex: 1, gap: space.xs, minHeight: 44 },
  brand: { flex: 1 },
  logo: { alignSelf: "flex-start" },
  cluster: { flexDirection: "row", alignItems: "center", gap: space.xs },
  button: { width: 36, height: 36, alignItems: "center", justifyContent: "center" },
  badge: {
    position: "absolute",
    // A wide count grows away from the icon.
    top: -1,
    left: 19,
    minWidth: 16,
    height: 16,
    paddingHorizontal: 3,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.full,
  },
  digits: { fontSize: 10, lineHeight: 14 },
});
