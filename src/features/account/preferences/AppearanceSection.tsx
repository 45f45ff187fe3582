/*
 * Offers the four appearance choices and passes the picked one to the theme, which holds the
 * preference.
 */
import { Section } from "@/ui/Section";
import { Segments } from "@/ui/Segments";
import { useTheme } from "@/ui/theme";

/**
 * The const assertion keeps each value a literal type instead of a plain string.
 */
const options = [
  { value: "system", label: "Auto" },
  { value: "dark", label: "Dark" },
  { value: "light", label: "Light" },
  { value: "classic", label: "Classic" },
] as const;

export function AppearanceSection() {
  const { preference, setPreference } = useTheme();
  return (
    <Section title="APPEARANCE">
      <Segments
        look="accent"
        options={options}
        value={preference}
        onChange={(choice) => void setPreference(choice)}
      />
    </Section>
  );
}
