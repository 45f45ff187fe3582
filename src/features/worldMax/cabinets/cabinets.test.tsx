/*
 * Renders the two tiles inside ThemeProvider, which gives them their colours, and checks the words
 * they show or speak.
 */
import { render, screen } from "@testing-library/react-native";
import { ThemeProvider } from "@/ui/theme";
import { CabinetArtwork } from "./CabinetArtwork";
import { VersionSwatch } from "./VersionSwatch";

// "Lx" proves that case is ignored, "ZX" that the label names a drawn machine, and "constructor"
// that a name every object inherits is not taken for a picture.
test("a cabinet without a picture is drawn with its name", async () => {
  await render(
    <>
      <CabinetArtwork code="Lx" />
      <CabinetArtwork code="ZX" label="Zed" />
      <CabinetArtwork code="constructor" />
    </>,
    { wrapper: ThemeProvider },
  );
  expect(screen.getByLabelText("Lx cabinet illustration")).toBeOnTheScreen();
  expect(screen.getByText("Zed")).toBeOnTheScreen();
  expect(screen.getByText("CABINET")).toBeOnTheScreen();
});

test.each([
  [{ year: "2014" }, "2014"],
  [{ year: 2014.5, code: "phoenix" }, "?"],
  [{ year: 2014, code: "phoenix-2", compact: true }, "PH"],
])("a version's tile for %j reads %s", async (props, text) => {
  await render(<VersionSwatch {...props} />, { wrapper: ThemeProvider });
  expect(screen.getByText(text)).toBeOnTheScreen();
});
