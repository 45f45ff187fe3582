/*
 * Puts the host on the left and the session's pills on the right of one card, wrapping onto two
 * lines when they don't fit. The state is passed through whole, without onPicture, so the pills
 * keep their themed ground and leave out the peak.
 */
import { StyleSheet, View } from "react-native";
import { Card } from "@/ui/Card";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { HostLine } from "./HostLine";
import { SessionPills, type SessionState } from "./SessionPills";

/** Below the video: who plays, and the state of the session. */
export const VideoSessionMeta = (state: SessionState) => (
  <Card style={styles.card}>
    <Row wrap gap="s">
      <View style={styles.host}>
        <HostLine host={state.session.host} size={36} />
      </View>
      <View style={styles.pills}>
        <SessionPills {...state} align="flex-end" />
      </View>
    </Row>
  </Card>
);

/**
 * A minimum width of 0 lets a long host name shrink instead of pushing the pills out. The
 * automatic left margin keeps the pills at the right edge, also after a wrap.
 */
const styles = StyleSheet.create({
  card: { padding: space.m },
  host: { flexGrow: 1, flexShrink: 1, flexBasis: 130, minWidth: 0 },
  pills: { flexShrink: 1, marginLeft: "auto" },
});
