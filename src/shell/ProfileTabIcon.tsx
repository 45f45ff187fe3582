/*
 * Draws the tab icon for the user's own profile, choosing between picture, default avatar and
 * plain symbol.
 */
import { View } from "react-native";
import { fullImageUrl } from "@/api/images";
import { Picture } from "@/platform/Picture";
import { DefaultAvatar } from "@/ui/DefaultAvatar";
import { IconSymbol } from "@/ui/IconSymbol";
import type { Given } from "@/ui/themes";
import { useAuth } from "./session";

type ProfileTabIconProps = { color: Given; focused: boolean; size?: number };

/** The user's avatar. Without one, rated players get the animated default. */
export function ProfileTabIcon({ color, focused, size = 28 }: ProfileTabIconProps) {
  const { user } = useAuth();
  const picture = fullImageUrl(user?.avatar);
  // Zero, null or a missing user counts as unrated.
  const rated = typeof user?.pumbility === "number" && user.pumbility > 0;
  // A picture wins even for unrated players, and only those with neither get the symbol, which has
  // no ring.
  if (!picture && !rated) return <IconSymbol name="person.fill" size={size} color={color} />;
  // The frame is 4 larger than the image: 28 gives 32, room for the 1.5 ring on both sides.
  // Unfocused, the ring turns transparent instead of going away, so nothing shifts.
  return (
    <View
      style={{
        width: size + 4,
        height: size + 4,
        borderRadius: (size + 4) / 2,
        borderWidth: 1.5,
        borderColor: focused ? color : "transparent",
        alignItems: "center",
        justifyContent: "center",
      }}
    >
      {picture ? (
        <Picture
          source={picture}
          style={{
            width: size,
            height: size,
            borderRadius: size / 2,
            backgroundColor: "rgba(255,255,255,0.06)",
            opacity: focused ? 1 : 0.78,
          }}
        />
      ) : (
        <DefaultAvatar size={size} style={{ opacity: focused ? 1 : 0.85 }} />
      )}
    </View>
  );
}
