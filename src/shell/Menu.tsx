/*
 * Draws the app's menu as a sheet that slides in from the right: the user's card, the sections
 * this user may see, and the way to log out. Menu holds the frame and its movement, Entries the
 * content. The sections are worked out anew from the signed-in user on each render, so changed
 * rights show while the menu is open. Whatever is pressed closes the menu first and then acts.
 */
import { useEffect } from "react";
import { Animated, ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { User } from "@/api/records/account";
import { t } from "@/i18n/texts";
import { Avatar } from "@/ui/Avatar";
import { PumpTavoroLogo } from "@/ui/Logo";
import { Overlay } from "@/ui/Overlay";
import { Press } from "@/ui/Press";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { useSheetSlide } from "@/ui/useSheetSlide";
import { PAYMENTS_ENABLED, SHOW_STUB_NAV, shouldShowNavItem } from "./access";
import { links } from "./links";
import { NAV_SECTIONS, type NavItem } from "./navigation";
import { openPath } from "./openPath";
import { refreshUser, useAuth } from "./session";

/**
 * Neither value depends on the user, so one object serves every call of the filter below.
 */
const flags = { paymentsEnabled: PAYMENTS_ENABLED, showStubs: SHOW_STUB_NAV };

/** The menu entries this user may see. */
function navigationFor(user: User | null) {
  // Each section is copied with its filtered items, which leaves the shared NAV_SECTIONS as it is.
  // The second filter has to come after the first: a section whose three items are all withheld
  // ends up with none, and would otherwise leave a heading with nothing under it.
  return NAV_SECTIONS.map((section) => ({
    ...section,
    items: section.items.filter((item) => shouldShowNavItem(item, user, flags)),
  })).filter((section) => section.items.length > 0);
}

/**
 * The owner keeps `visible`; the menu only asks to be closed.
 */
type MenuProps = { visible: boolean; onClose: () => void };

/** All areas of the app, in a sheet at the side. */
export function Menu({ visible, onClose }: MenuProps) {
  const { right } = useSafeAreaInsets();
  const styles = useThemedStyles(makeStyles);
  // The overlay goes by `mounted` instead of `visible`, because the sheet must still be there
  // while it slides out. The slide runs along the width, which the hook learns from the sheet's
  // layout.
  const { mounted, offset, onSheetLayout } = useSheetSlide(visible, true, "width");
  return (
    <Overlay visible={mounted} onClose={onClose} backdropLabel="Close menu" edgeToEdge>
      <Animated.View
        onLayout={onSheetLayout}
        style={[styles.sheet, { width: 220 + right, transform: [{ translateX: offset }] }]}
      >
        <Entries onClose={onClose} />
      </Animated.View>
    </Overlay>
  );
}

function Entries({ onClose }: { onClose: () => void }) {
  const { user, signOut } = useAuth();
  // The sheet is 220 plus the right inset wide, and the content is padded by that same inset. With
  // an inset of 44 the sheet takes 264 and the entries keep their 220. Change the two together.
  const { top, bottom, right } = useSafeAreaInsets();
  const styles = useThemedStyles(makeStyles);
  // The staff grant and take rights while the app is open.
  useEffect(() => void refreshUser(), []);
  // Used by the brand and by every entry, so no navigation from here leaves the menu open over the
  // new page.
  const open = (path: string) => {
    onClose();
    openPath(path);
  };
  // The menu closes without waiting for the sign-out, whose outcome arrives later.
  const leave = () => {
    onClose();
    // If the token can't be removed, the user stays signed in and can see it.
    void signOut().catch(() => undefined);
  };
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[
        styles.content,
        { paddingTop: top + space.l, paddingBottom: bottom + space.xl, paddingRight: right },
      ]}
    >
      <Press
        label="Tavoro home"
        role="link"
        onPress={() => open(links.home())}
        style={styles.brand}
      >
        <PumpTavoroLogo size={36} />
      </Press>
      {user && (
        <QuietBoundary>
          <UserCard user={user} />
        </QuietBoundary>
      )}
      {navigationFor(user).map((section) => (
        <View key={section.title} style={styles.section}>
          <Txt kind="eyebrow" color="textDim" style={styles.heading}>
            {t(section.titleKey).toUpperCase()}
          </Txt>
          {section.items.map((item) => (
            <Entry key={item.path} item={item} onPress={() => open(item.path)} />
          ))}
        </View>
      ))}
      <View style={styles.section}>
        <Press onPress={leave} style={styles.entry}>
          <Txt kind="label" color="danger">
            Log out
          </Txt>
        </Press>
      </View>
    </ScrollView>
  );
}

function UserCard({ user }: { user: User }) {
  const name = user.username || "anonymous";
  return (
    <Row gap="m" style={{ paddingHorizontal: space.l, paddingBottom: space.m }}>
      <Avatar image={user.avatar} size={44} letterOf={name} />
      <Column fill>
        <Txt kind="label" weight="700" numberOfLines={1}>{`@${name}`}</Txt>
        {!!user.skill_title && (
          <Txt kind="caption" color="textMuted" numberOfLines={1}>
            {user.skill_title}
          </Txt>
        )}
      </Column>
    </Row>
  );
}

/**
 * A stub stays pressable like any other entry; the mark beside it is the only difference here. The
 * label may shrink and wrap to two lines, which keeps that mark inside the row.
 */
function Entry({ item, onPress }: { item: NavItem; onPress: () => void }) {
  const styles = useThemedStyles(makeStyles);
  return (
    <Press onPress={onPress} style={styles.entry}>
      <Txt kind="label" numberOfLines={2} style={styles.label}>
        {t(item.labelKey)}
      </Txt>
      {item.stub && (
        <Txt kind="eyebrow" color="textDim" style={styles.soon}>
          SOON
        </Txt>
      )}
    </Press>
  );
}

/**
 * Sections draw their line at the top, so the first one is also parted from the brand or the user
 * card above it. `touchSize` is a minimum height, which lets an entry with a label of two lines
 * grow.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    sheet: { flex: 1, alignSelf: "flex-end", backgroundColor: theme.surface },
    content: { flexGrow: 1 },
    brand: { paddingHorizontal: space.l, paddingBottom: space.l, alignSelf: "flex-start" },
    section: {
      paddingVertical: space.s,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: theme.border,
    },
    heading: { paddingHorizontal: space.l, paddingVertical: space.xs },
    entry: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.s,
      minHeight: touchSize,
      paddingHorizontal: space.l,
    },
    label: { flexShrink: 1 },
    soon: {
      paddingHorizontal: space.xs,
      borderRadius: radius.s,
      backgroundColor: theme.surfaceMuted,
    },
  });
