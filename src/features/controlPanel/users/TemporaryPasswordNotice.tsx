import { useEffect, useState } from "react";
import { StyleSheet } from "react-native";
import type { TemporaryPassword } from "@/api/records/adminUsers";
import { watchAppFocus } from "@/platform/appFocus";
import { markOf } from "@/ui/colors";
import { IconButton } from "@/ui/IconButton";
import { Outcome } from "@/ui/Outcome";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

type TemporaryPasswordNoticeProps = { password: TemporaryPassword; onDismiss: () => void };

/** The one time that a new password can be read. It isn't left to the phone's picture of its recent apps. */
export function TemporaryPasswordNotice(props: TemporaryPasswordNoticeProps) {
  const { username, temp_password: password } = props.password;
  const { ink, tint } = markOf(useTheme().theme, "amber");
  const [isInFront, setInFront] = useState(true);
  useEffect(() => watchAppFocus(setInFront), []);
  return (
    <Outcome
      spoken={`Temp password for @${username}`}
      style={[styles.panel, { borderColor: ink, backgroundColor: tint }]}
    >
      <Txt kind="small" style={styles.text}>
        Temp password for @{username}:{" "}
        <Txt selectable kind="body" weight="800" color="amber">
          {isInFront ? password : "••••••"}
        </Txt>
        {" — share it now, it is not stored and cannot be shown again. "}
        They should change it after logging in.
      </Txt>
      <IconButton
        icon="xmark"
        label="Dismiss the temp password"
        size={18}
        onPress={props.onDismiss}
      />
    </Outcome>
  );
}

const styles = StyleSheet.create({
  panel: {
    flexDirection: "row",
    alignItems: "flex-start",
    gap: space.s,
    padding: space.m,
    borderRadius: radius.m,
    borderWidth: 1,
  },
  text: { flex: 1 },
});
