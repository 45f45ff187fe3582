/*
 * Shows a text with its links underlined and pressable, each under a shortened form. Splitting,
 * shortening and resolving are left to the helpers in ./links; a link that resolves to a route
 * opens inside the app, and the rest go to openWebLink.
 */
import { Text } from "react-native";
import { openPath } from "@/shell/openPath";
import { openWebLink } from "@/shell/openWebLink";
import { colorOf } from "@/ui/colors";
import { Txt, type TxtProps } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { displayLink, resolveAppLink, splitAtLinks } from "./links";

function openLink(link: string) {
  const target = resolveAppLink(link);
  if (target?.kind === "route") openPath(target.path);
  else void openWebLink(target?.url);
}

export function LinkifiedText({ children, ...text }: TxtProps & { children: string }) {
  const { theme } = useTheme();
  const linkStyle = {
    color: colorOf(theme, "accent"),
    fontWeight: "700",
    textDecorationLine: "underline",
  } as const;
  // Text and links alternate, starting with text: "See A, or B." becomes "See ", A, ", or ", B,
  // ".", so the odd indexes are the links.
  return (
    <Txt {...text}>
      {splitAtLinks(children).map((piece, index) =>
        index % 2 === 0 ? (
          piece
        ) : (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same link may stand in a text twice
          <Text key={index} role="link" onPress={() => openLink(piece)} style={linkStyle}>
            {displayLink(piece)}
          </Text>
        ),
      )}
    </Txt>
  );
}
