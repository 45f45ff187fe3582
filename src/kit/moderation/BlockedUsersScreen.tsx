import { useQuery } from "@tanstack/react-query";
import { useIsFocused } from "expo-router";
import { useState } from "react";
import { StyleSheet } from "react-native";
import type { Id } from "@/api/address";
import type { BlockedAccount } from "@/api/records/moderation";
import { errorText } from "@/lib/errors";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Screen } from "@/shell/Screen";
import { Avatar } from "@/ui/Avatar";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { confirmAsync, notify } from "@/ui/dialogs";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { formatDate } from "./formatDate";
import { GuidelinesLink } from "./GuidelinesLink";
import { useModeration } from "./ModerationProvider";
import { blockedUsersQuery } from "./queries";

export function BlockedUsersScreen() {
  const { refreshBlocks } = useModeration();
  // The page stays mounted once it was visited, and asks again whenever it is opened.
  const blocks = useQuery({ ...blockedUsersQuery(), subscribed: useIsFocused() });
  const { unblocking, askToUnblock } = useUnblocking(() =>
    blocks.refetch({ cancelRefetch: false }),
  );
  return (
    <Screen backTo={links.account()} refresh={[blocks, { refetch: refreshBlocks }]}>
      <Txt kind="display" role="heading">
        Blocked users
      </Txt>
      <Txt color="textMuted">
        Blocked accounts can’t see your posts, comments or messages, and you won’t see theirs.
        Neither of you can follow or message the other. They aren’t told.
      </Txt>
      <Card>
        <QueryView
          query={blocks}
          errorText="Could not load your blocked list."
          isEmpty={({ blocked }) => !blocked?.length}
          empty={<NobodyBlocked />}
        >
          {({ blocked }) =>
            blocked?.map((account) => (
              <QuietBoundary key={account.id}>
                <BlockedRow
                  account={account}
                  busy={account.id === unblocking}
                  onUnblock={() => void askToUnblock(account)}
                />
              </QuietBoundary>
            ))
          }
        </QueryView>
      </Card>
      <GuidelinesLink label="How blocking and reporting work — Community Guidelines ›" />
    </Screen>
  );
}

/** `reload` brings the list without the account; only then is it done. */
function useUnblocking(reload: () => Promise<unknown>) {
  const { unblock } = useModeration();
  const [unblocking, setUnblocking] = useState<Id>();

  const askToUnblock = async ({ id, username }: BlockedAccount) => {
    const agreed = await confirmAsync(
      `Unblock @${username}?`,
      "You will start seeing each other’s posts, comments and messages again, and either of you can follow or message the other.",
      { confirmLabel: "Unblock" },
    );
    if (!agreed) return;
    setUnblocking(id);
    try {
      await unblock(id);
      await reload();
    } catch (error) {
      notify("Could not unblock", errorText(error, "Please try again."));
    }
    setUnblocking((now) => (now === id ? undefined : now));
  };

  return { unblocking, askToUnblock };
}

function NobodyBlocked() {
  const { theme } = useTheme();
  return (
    <Column gap="s" align="center" pad="m">
      <IconSymbol name="checkmark.shield.fill" size={32} color={theme.accent} />
      <Txt kind="heading" align="center">
        You haven’t blocked anyone
      </Txt>
      <Txt kind="small" color="textMuted" align="center">
        To block someone, open their profile or the menu (…) on anything they posted and choose
        Block. They’ll show up here.
      </Txt>
    </Column>
  );
}

type BlockedRowProps = { account: BlockedAccount; busy: boolean; onUnblock: () => void };

function BlockedRow({ account, busy, onUnblock }: BlockedRowProps) {
  const { id, username, avatar, skill_title, blocked_at } = account;
  return (
    <Row gap="m">
      <Press onPress={() => openPath(links.profile({ id }))} style={styles.person}>
        <Avatar image={avatar} size={40} />
        <Column fill>
          <Txt kind="label" numberOfLines={1}>
            @{username}
          </Txt>
          <Txt kind="caption" color="textMuted" numberOfLines={1}>
            {skill_title ? `${skill_title} · ` : ""}Blocked {formatDate(blocked_at)}
          </Txt>
        </Column>
      </Press>
      <Button
        small
        variant="secondary"
        label="Unblock"
        accessibilityLabel={`Unblock ${username}`}
        busy={busy}
        onPress={onUnblock}
      />
    </Row>
  );
}

const styles = StyleSheet.create({
  person: { flex: 1, minWidth: 0, flexDirection: "row", alignItems: "center", gap: space.m },
});
