import { type ComponentProps, useEffect } from "react";
import { StyleSheet } from "react-native";
import { canSeeCheckIn, PAYMENTS_ENABLED } from "@/shell/access";
import { goBack, openPath } from "@/shell/openPath";
import { Screen } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { openOnWebsite, WEBSITE_HOST } from "@/shell/website";
import { IconButton } from "@/ui/IconButton";
import { IconSymbol } from "@/ui/IconSymbol";
import { NavSelect } from "@/ui/NavSelect";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { dojoSections } from "./sections";

type DojoScreenProps = Pick<ComponentProps<typeof Screen>, "refresh" | "scroll" | "children"> & {
  /** The page's own address, or that of the one it belongs to. */
  section: string;
  /** Whatever stays in place while the content scrolls. */
  head?: ComponentProps<typeof Screen>["head"];
};

/** The frame of the venue's pages: a way out, and the way to the others. */
export function DojoScreen({ section, head, ...page }: DojoScreenProps) {
  const { user, refreshUser } = useAuth();
  const isOutsider = !canSeeCheckIn(user);
  // A scanned code leads here, too, right after the staff have let somebody in.
  useEffect(() => {
    if (isOutsider) void refreshUser();
  }, [isOutsider, refreshUser]);
  return (
    <Screen
      {...page}
      top="clear"
      head={
        <>
          <Row gap="s">
            <IconButton
              icon="chevron.left"
              label="Leave the dojo section"
              onPress={() => goBack()}
              style={styles.back}
            />
            <NavSelect
              title="Dojo"
              options={dojoSections(user, PAYMENTS_ENABLED)}
              value={section}
              onChange={openPath}
              style={styles.picker}
            />
          </Row>
          {!PAYMENTS_ENABLED && <WebsiteBanner />}
          {head}
        </>
      }
    />
  );
}

/** In place of the pages that sell something. */
function WebsiteBanner() {
  return (
    <Press
      role="link"
      label={`Manage membership and day passes on ${WEBSITE_HOST}`}
      onPress={() => void openOnWebsite("membership")}
    >
      <Row gap="m">
        <IconSymbol name="bag.fill" size={18} color="accent" />
        <Column fill>
          <Txt kind="label">Membership & day passes</Txt>
          <Txt kind="small" color="textMuted">
            Handled on {WEBSITE_HOST} — sign in there with this same account
          </Txt>
        </Column>
        <IconSymbol name="square.and.arrow.up" size={16} color="textDim" />
      </Row>
    </Press>
  );
}

const styles = StyleSheet.create({ back: { marginLeft: -space.s }, picker: { flex: 1 } });
