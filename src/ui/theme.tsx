import { createContext, type ReactNode, use, useMemo } from "react";
import { useColorScheme } from "react-native";
import { useStoredChoice } from "@/platform/useStoredChoice";
import { type Color, colorOf } from "./colors";
import {
  isThemePreference,
  type Theme,
  type ThemeKey,
  type ThemePreference,
  themeKeyFor,
  themes,
} from "./themes";

type ThemeContextValue = {
  theme: Theme;
  themeKey: ThemeKey;
  preference: ThemePreference;
  setPreference: (value: ThemePreference) => Promise<void>;
};

const ThemeContext = createContext<ThemeContextValue | null>(null);

export function ThemeProvider({ children }: { children: ReactNode }) {
  const stored = useStoredChoice("tavoro.theme.preference", "system", isThemePreference);
  const { choice: preference, choose: setPreference } = stored;
  const themeKey = themeKeyFor(preference, useColorScheme());
  const value = useMemo(
    () => ({ theme: themes[themeKey], themeKey, preference, setPreference }),
    [themeKey, preference, setPreference],
  );
  return <ThemeContext value={value}>{children}</ThemeContext>;
}

/** For pages whose ground stays dark in the light theme: its dark texts could not be read there. */
export function OnDarkGround({ children }: { children: ReactNode }) {
  const value = useTheme();
  const dark = useMemo(
    () =>
      value.themeKey === "light"
        ? { ...value, theme: themes.dark, themeKey: "dark" as const }
        : value,
    [value],
  );
  return <ThemeContext value={dark}>{children}</ThemeContext>;
}

export function useTheme() {
  const value = use(ThemeContext);
  if (!value) throw new Error("useTheme must be used within ThemeProvider");
  return value;
}

/** Gives a colour as it has to be in the present theme. */
export function useColor() {
  const { theme } = useTheme();
  return (color: Color) => colorOf(theme, color);
}

const made = new WeakMap<object, Map<Theme, unknown>>();

/**
 * The styles of a screen in the present colours. `makeStyles` stands outside of the component, so its styles
 * are made once per palette for all who draw with them.
 */
export function useThemedStyles<T>(makeStyles: (theme: Theme) => T): T {
  const { theme } = useTheme();
  const byTheme = made.get(makeStyles) ?? new Map<Theme, unknown>();
  made.set(makeStyles, byTheme);
  if (!byTheme.has(theme)) byTheme.set(theme, makeStyles(theme));
  return byTheme.get(theme) as T;
}
