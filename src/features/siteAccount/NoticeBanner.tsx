import { StyleSheet } from "react-native";
import { Outcome } from "@/ui/Outcome";
import { Press } from "@/ui/Press";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import type { TabNotice } from "./siteRecord";

type NoticeBannerProps = { notice: TabNotice | undefined; onDismiss: () => void };

/** What became of the last change, until it is pressed away. */
export function NoticeBanner({ notice, onDismiss }: NoticeBannerProps) {
  const styles = useThemedStyles(makeStyles);
  if (!notice) return null;
  const { text, isError, at } = notice;
  return (
    <Outcome key={at} isError={isError} spoken={text}>
      <Press onPress={onDismiss} hint="Hides this message" style={styles.banner}>
        <Txt kind="small" weight="600" color={isError ? "danger" : "text"}>
          {text}
        </Txt>
      </Press>
    </Outcome>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    banner: {
      justifyContent: "center",
      minHeight: touchSize,
      paddingHorizontal: space.m,
      paddingVertical: space.s,
      borderRadius: radius.m,
      backgroundColor: theme.surfaceMuted,
    },
  });
