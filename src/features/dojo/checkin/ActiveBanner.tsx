/*
 * Shows a green dot, the cabinet of a visit and how long ago it began.
 */
import { StyleSheet } from "react-native";
import type { Checkin } from "@/api/records/venue";
import { Age } from "@/ui/Age";
import { Dot } from "@/ui/Dot";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { fmtTimeAgo } from "./floor/floor";

/**
 * `Age` calls this with a time and the present one, so the wording stays here while the clock
 * stays there.
 */
const since = (time: string | null | undefined, now: number) => `since ${fmtTimeAgo(time, now)}`;

/** Where the user is checked in. */
export const ActiveBanner = ({ checkin }: { checkin: Checkin }) => (
  <Row gap="s" style={styles.banner}>
    <Dot color="green" />
    <Column fill accessible>
      <Txt kind="label" color="green" numberOfLines={2}>
        At {checkin.machine_name || "the dojo"}
      </Txt>
      <Age of={checkin.checked_in_at} by={since} color="textMuted" />
    </Column>
  </Row>
);

/**
 * The banner takes the width its neighbours leave and may shrink below its content, so a long name
 * wraps.
 */
const styles = StyleSheet.create({ banner: { flex: 1, minWidth: 0 } });
