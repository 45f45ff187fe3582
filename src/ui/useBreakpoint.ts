import { useMemo } from "react";
import { useWindowDimensions } from "react-native";

/**
 * The window's size. The flags choose the layouts of a desktop, which this app doesn't have: they are false in
 * the browser preview too, since that shows the phone.
 */
export function useBreakpoint() {
  const { width, height } = useWindowDimensions();
  return useMemo(
    () => ({
      width,
      height,
      isPortrait: height > width,
      isWeb: false,
      isDesktop: false,
      isCompactSidebar: false,
      isDesktopPortrait: false,
      isWideDesktop: false,
    }),
    [width, height],
  );
}
