/*
 * Lets an administrator pick one person from the approved users of a venue, with the viewer at the
 * top of the list as "You". The list comes in as a query result, and `QueryView` chooses between
 * the error, the empty text and the rows. Pressing a row reports the choice through `onChoose` and
 * closes the dialog. No choice is stored here, so the marked row follows from `chosen` alone.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import { StyleSheet } from "react-native";
import { type Id, isSameId } from "@/api/address";
import type { ApprovedUser } from "@/api/records/venueAccess";
import { t } from "@/i18n/texts";
import { authorName } from "@/kit/people/authorName";
import { Button } from "@/ui/Button";
import { DialogFrame } from "@/ui/DialogFrame";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { QueryView } from "@/ui/QueryView";
import { Column } from "@/ui/Row";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import type { Member } from "./queries";

type PersonPickerProps = {
  people: UseQueryResult<ApprovedUser[]>;
  /**
   * Takes the viewer's own entry out of the approved users, since the "You" row already stands for
   * them.
   */
  viewerId: Id | undefined;
  /** Nobody for the user. */
  chosen: Member | undefined;
  /**
   * Gets undefined for "You", the same value that `chosen` has for the user.
   */
  onChoose: (member: Member | undefined) => void;
  onClose: () => void;
};

/** Whom an administrator checks in. */
export function PersonPicker({ people, viewerId, chosen, onChoose, onClose }: PersonPickerProps) {
  const title = t("checkin.checkSomeoneIn");
  // Builds a separate press handler for each row. The "You" row calls it without a member, so
  // undefined is reported. An approved user with id 7 and no username is passed on as id "7" with
  // an empty username.
  const choose = (member?: Member) => () => {
    onChoose(member);
    onClose();
  };
  return (
    <DialogFrame
      title={title}
      onClose={onClose}
      footer={
        <Column pad="l">
          <Button variant="secondary" label={t("common.close")} onPress={onClose} />
        </Column>
      }
    >
      <Column gap="s" style={styles.content}>
        <Txt kind="title" role="heading">
          {title}
        </Txt>
        <QueryView
          query={people}
          errorText="Could not load the list."
          empty={
            <Txt color="textMuted">
              Nobody is approved at this venue yet. Grant a day pass or membership first — the
              check-in itself still needs one.
            </Txt>
          }
        >
          {(members) => (
            <Column>
              <PersonChoice name="You" selected={!chosen} onPress={choose()} />
              {members
                .filter(({ user_id }) => !isSameId(user_id, viewerId))
                .map(({ user_id, username }) => (
                  <PersonChoice
                    key={user_id}
                    name={authorName(username)}
                    selected={isSameId(user_id, chosen?.id)}
                    onPress={choose({ id: String(user_id), username: username ?? "" })}
                  />
                ))}
            </Column>
          )}
        </QueryView>
      </Column>
    </DialogFrame>
  );
}

type PersonChoiceProps = { name: string; selected: boolean; onPress: () => void };

/**
 * The name takes the width that is left and is cut to one line, so a long one can't push the
 * checkmark out of the row.
 */
function PersonChoice({ name, selected, onPress }: PersonChoiceProps) {
  const { theme } = useTheme();
  return (
    <Press
      label={name}
      selected={selected}
      onPress={onPress}
      style={[styles.choice, selected && { backgroundColor: theme.accentTint }]}
    >
      <Txt kind="label" color={selected ? "accent" : "text"} numberOfLines={1} style={styles.name}>
        {name}
      </Txt>
      {selected && <IconSymbol name="checkmark" size={17} color="accent" />}
    </Press>
  );
}

const styles = StyleSheet.create({
  content: { padding: space.l, paddingBottom: 0 },
  choice: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.s,
    minHeight: touchSize,
    paddingHorizontal: space.m,
    borderRadius: radius.s,
  },
  name: { flex: 1 },
});
