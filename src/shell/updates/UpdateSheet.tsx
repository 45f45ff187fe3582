/*
 * Lays the update dialog over the app, with a header, the details and the button for the next
 * step. Whether it can be closed is decided once, in `UpdateSheet`, and travels down as `onClose`:
 * where that is undefined, neither the close button nor "Later" is drawn. A press calls `download`
 * or `install`, and the outcome comes back as a new stage in `updater.state`.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { formatDate } from "@/lib/time/dates";
import { Button } from "@/ui/Button";
import { CloseButton } from "@/ui/CloseButton";
import { Overlay } from "@/ui/Overlay";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { OnDarkGround, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { AmberButton } from "./AmberButton";
import { amber } from "./amber";
import type { UpdateManifest } from "./manifest";
import { UpdateDetails } from "./UpdateDetails";
import type { AutoUpdate } from "./useAutoUpdate";

/**
 * `onClose` is required in any case, since only the manifest tells whether it may be used.
 */
type UpdateSheetProps = { visible: boolean; updater: AutoUpdate; onClose: () => void };

export function UpdateSheet({ visible, updater, onClose }: UpdateSheetProps) {
  const insets = useSafeAreaInsets();
  // Undefined while there is no availability, which counts as not mandatory. For a mandatory
  // update the overlay gets a function that does nothing, as it has ways of closing besides the
  // buttons drawn here.
  const mandatory = updater.state.availability?.latest.mandatory;
  return (
    <OnDarkGround>
      <Overlay
        visible={visible}
        onClose={mandatory ? () => {} : onClose}
        dim={0.78}
        placement="centre"
        style={{
          paddingTop: insets.top + space.m,
          paddingBottom: insets.bottom + space.m,
          paddingHorizontal: space.m,
        }}
      >
        <Panel updater={updater} onClose={mandatory ? undefined : onClose} />
      </Overlay>
    </OnDarkGround>
  );
}

/**
 * A component of its own, so that `useThemedStyles` runs inside `OnDarkGround`. Called in
 * `UpdateSheet`, it would run outside of it.
 */
function Panel({ updater, onClose }: { updater: AutoUpdate; onClose?: () => void }) {
  const styles = useThemedStyles(makeStyles);
  return (
    <View style={styles.panel}>
      <Header latest={updater.state.availability?.latest} onClose={onClose} />
      <UpdateDetails updater={updater} />
      <Actions updater={updater} onClose={onClose} />
    </View>
  );
}

function Header({ latest, onClose }: { latest?: UpdateManifest; onClose?: () => void }) {
  // An empty text leaves out the whole "Released" line.
  const released = formatDate(latest?.releasedAt, "");
  return (
    <Row gap="m" align="flex-start">
      <Column gap="xs" fill>
        <Txt kind="eyebrow" color={amber.strong}>
          TAVORO UPDATE
        </Txt>
        <Txt kind="title" color="#fff">
          {latest ? `v${latest.version}` : "Check for updates"}
        </Txt>
        {!!released && (
          <Txt kind="small" color="textMuted">
            Released {released}
          </Txt>
        )}
      </Column>
      {onClose && <CloseButton color="#fff" onPress={onClose} />}
    </Row>
  );
}

function Actions({ updater, onClose }: { updater: AutoUpdate; onClose?: () => void }) {
  const { download, install } = updater;
  // Stages without an entry, such as "idle", have no main button. The last two entries pass no
  // `onPress`, so they only tell what is going on.
  const primary: Partial<Record<typeof updater.state.stage, ReactNode>> = {
    available: <AmberButton label="Download update" onPress={download} />,
    error: <AmberButton label="Try again" onPress={download} />,
    ready: <AmberButton label="Install now" onPress={install} />,
    downloading: <AmberButton label="Downloading…" />,
    installing: <AmberButton label="Installing…" />,
  };
  const { stage } = updater.state;
  // Takes away "Later" while a step is running. The header's close button doesn't depend on this
  // and stays for an update that can be put off.
  const busy = stage === "downloading" || stage === "installing";
  return (
    <Row gap="m">
      {primary[stage]}
      {onClose && !busy && <Button label="Later" variant="secondary" onPress={onClose} />}
    </Row>
  );
}

/**
 * `maxHeight` is what makes the details shrink and scroll when the notes are long. The background
 * is the same dark colour in every theme, hence the fixed white texts.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    panel: {
      width: "100%",
      maxWidth: 560,
      maxHeight: "100%",
      alignSelf: "center",
      gap: space.l,
      padding: space.l,
      borderWidth: 1,
      borderColor: theme.border,
      borderRadius: radius.xl,
      backgroundColor: "#07111f",
    },
  });
