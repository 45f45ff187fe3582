/*
 * Draws the menu for a piece of content whenever the moderation provider holds a menu target. The
 * target brings the owner, extra actions and an optional delete handler, and the signed-in user's
 * id decides which rows fit: reporting and blocking for other people's content, deleting for one's
 * own. Rows that lead on to a dialog or another action close the menu first, and a change of path
 * closes it as well.
 */
import { usePathname } from "expo-router";
import { StyleSheet, View } from "react-native";
import { useAuth } from "@/shell/session";
import { ActionRow } from "@/ui/ActionRow";
import { BottomSheet } from "@/ui/BottomSheet";
import { confirmAction } from "@/ui/dialogs";
import { space } from "@/ui/scale";
import { useAfterChange } from "@/ui/useAfterChange";
import { useModeration } from "./ModerationProvider";
import { accountInWords, ownerOf, type ReportTarget } from "./reportTarget";

/** The app's one content menu, mounted at the root, and closed when the page below changes. */
export function ContentActionSheet() {
  // The target is the only open state: undefined means closed, and then no menu is mounted at all.
  const { menuTarget, closeContentMenu } = useModeration();
  useAfterChange(usePathname(), closeContentMenu);
  return menuTarget && <ContentMenu target={menuTarget} />;
}

/**
 * Content without a known owner is neither the viewer's nor someone else's. It can still be
 * reported, but the block and delete rows stay away, as there is nobody to block and no sign that
 * it is the viewer's.
 */
function ContentMenu({ target }: { target: ReportTarget }) {
  const { user } = useAuth();
  const { closeContentMenu, openReport, block, unblock, hasBlocked } = useModeration();
  const { ownerId, ownerUsername, extraActions = [], onDelete, deleteLabel = "Delete" } = target;
  const owner = ownerOf(target, user?.id);
  const label = accountInWords(ownerUsername);

  // The dialog outlives the menu that opened it, which works because the owner's id is held in
  // this closure and not read from the provider.
  const askToUnblock = () =>
    confirmAction(
      `Unblock ${label}?`,
      "You will start seeing each other’s posts, comments and messages again.",
      () => void unblock(ownerId),
      { confirmLabel: "Unblock" },
    );
  // A target may bring its own wording for the question; what it leaves out falls back to a
  // general text. The confirm button repeats the label of the menu row.
  const askToDelete = () =>
    confirmAction(
      target.deleteTitle ?? "Delete this?",
      target.deleteMessage ?? "This cannot be undone.",
      () => onDelete?.(),
      { confirmLabel: deleteLabel, destructive: true },
    );
  /** Closes the menu first: what a row opens must not lie on top of it. */
  const leaveFor = (action: () => void) => () => {
    closeContentMenu();
    action();
  };

  return (
    <BottomSheet
      visible
      onClose={closeContentMenu}
      backdropLabel="Close menu"
      closeLabel={null}
      eyebrow={
        ownerUsername && (owner === "viewer" ? "Your content" : `Content by ${label}`).toUpperCase()
      }
    >
      <View style={styles.rows}>
        {extraActions.map((action) => (
          <ActionRow
            key={action.label}
            icon={action.icon ?? "chevron.right"}
            label={action.label}
            color={action.destructive ? "danger" : "text"}
            onPress={leaveFor(action.onPress)}
          />
        ))}
        {owner !== "viewer" && (
          <ActionRow icon="flag.fill" label="Report" onPress={() => openReport(target)} />
        )}
        {owner === "other" &&
          (hasBlocked(ownerId) ? (
            <ActionRow icon="nosign" label={`Unblock ${label}`} onPress={leaveFor(askToUnblock)} />
          ) : (
            <ActionRow
              icon="nosign"
              label={`Block ${label}`}
              color="danger"
              onPress={leaveFor(() => void block(ownerId, ownerUsername))}
            />
          ))}
        {owner === "viewer" && onDelete && (
          <ActionRow
            icon="trash"
            label={deleteLabel}
            color="danger"
            onPress={leaveFor(askToDelete)}
          />
        )}
        <ActionRow icon="xmark" label="Cancel" color="textMuted" onPress={closeContentMenu} />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ rows: { gap: space.xs } });
