import { createContext, type ReactNode, use, useLayoutEffect, useMemo } from "react";
import { useColorScheme } from "react-native";
import { createStoredChoice, useStoredSettings } from "@/api/storedSettings";
import { setColorScheme } from "@/platform/colorScheme";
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

const stored = createStoredChoice("tavoro.theme.preference", "system", isThemePreference);

export function ThemeProvider({ children }: { children: ReactNode }) {
  const preference = useStoredSettings(stored).settings.choice;
  const themeKey = themeKeyFor(preference, useColorScheme());
  const scheme = themeKey === "light" ? "light" : "dark";
  // Reads the phone's scheme anew, but tells nobody: `useColorScheme` looks once more only after layout effects.
  useLayoutEffect(
    () => setColorScheme(preference === "system" ? "auto" : scheme),
    [preference, scheme],
  );
  const value = useMemo(
    () => ({ theme: themes[themeKey], themeKey, preference, setPreference: stored.choose }),
    [themeKey, preference],
  );
  return <ThemeContext value={value}>{children}</ThemeContext>;
}

/** For pages that stay dark in the light theme, whose dark text would be unreadable there. */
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

/** `colorOf` for the current theme. */
export function useColor() {
  const { theme } = useTheme();
  return (color: Color) => colorOf(theme, color);
}

const made = new WeakMap<object, Map<Theme, unknown>>();

/**
 * A screen's styles in the current theme. `makeStyles` is declared outside of the component, so they are made only once
 * per theme.
 */
export function useThemedStyles<T>(makeStyles: (theme: Theme) => T): T {
  const { theme } = useTheme();
  const byTheme = made.get(makeStyles) ?? new Map<Theme, unknown>();
  made.set(makeStyles, byTheme);
  if (!byTheme.has(theme)) byTheme.set(theme, makeStyles(theme));
  return byTheme.get(theme) as T;
}
