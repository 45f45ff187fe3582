/*
 * Puts a round ring in the given accent colour about a player's avatar.
 */
import { View } from "react-native";
import type { Checkin } from "@/api/records/venue";
import { PlayerAvatar } from "@/kit/people/PlayerAvatar";

/**
 * The width including the ring: the avatar itself gets 28 - 2 * 1.5 = 25.
 */
const size = 28;
const ring = 1.5;

/** A player on a cabinet's screen. */
export const PlayerHead = ({ player, accent }: { player: Checkin; accent: string }) => (
  <View style={{ borderWidth: ring, borderColor: accent, borderRadius: size / 2 }}>
    <PlayerAvatar username={player.username} image={player.avatar} size={size - 2 * ring} />
  </View>
);
