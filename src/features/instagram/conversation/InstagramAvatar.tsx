/*
 * Shows an Instagram account's profile picture in a circle, or the initial of its label when there
 * is no address or the picture fails to load. The outer circle carries the spoken description in
 * both cases.
 */
import { useState } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { Picture } from "@/platform/Picture";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { avatarInitial } from "./rules";

type InstagramAvatarProps = {
  profilePictureUrl?: string | null;
  label?: string;
  size: number;
  style?: ViewStyle;
};

/** The picture of an Instagram account. Instagram's addresses stop working after a while. */
export function InstagramAvatar(props: InstagramAvatarProps) {
  const { profilePictureUrl, label = "Instagram customer", size, style } = props;
  const styles = useThemedStyles(makeStyles);
  // Keeps the address that failed, not a mere flag. When the account later brings a new address,
  // the two differ and the picture is tried again without any reset.
  const [failed, setFailed] = useState("");
  // Null, undefined and blank addresses all become an empty string, which selects the initial.
  const address = String(profilePictureUrl ?? "").trim();
  // The initial scales with the circle down to a readable minimum. Size 40 gives a font of 15 and
  // a line height of 19; size 24 would give 9 and 12, so the limits of 11 and 13 apply.
  return (
    <View
      {...spoken(`${label} Instagram profile photo`)}
      style={[styles.circle, { width: size, height: size, borderRadius: size / 2 }, style]}
    >
      {address && address !== failed ? (
        <Picture
          source={address}
          fadeMs={120}
          onFail={() => setFailed(address)}
          style={styles.picture}
        />
      ) : (
        <Txt
          weight="900"
          color="accent"
          maxFontSizeMultiplier={1.25}
          style={{
            fontSize: Math.max(11, Math.round(size * 0.38)),
            lineHeight: Math.max(13, Math.round(size * 0.48)),
          }}
        >
          {avatarInitial(label).toLocaleUpperCase()}
        </Txt>
      )}
    </View>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    circle: {
      alignItems: "center",
      justifyContent: "center",
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.accentTint,
      overflow: "hidden",
    },
    picture: { width: "100%", height: "100%" },
  });
