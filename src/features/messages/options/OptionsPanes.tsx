/*
 * Holds the tabs of the options sheet and shows one pane at a time. The first tab depends on the
 * kind of conversation, members for a squad and info otherwise, and the other four are shared. The
 * selected tab and the search text are kept here, above the panes, because a pane is unmounted
 * when another one opens. Panes that lead to a page share one function that closes the sheet
 * before going there.
 */
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import type { Conversation, Message } from "@/api/records/messages";
import { openPath } from "@/shell/openPath";
import { Segments } from "@/ui/Segments";
import { space } from "@/ui/scale";
import type { Given } from "@/ui/themes";
import { InfoPane } from "./InfoPane";
import { ListsPane } from "./ListsPane";
import { MembersPane } from "./MembersPane";
import { PartnerActivityPane } from "./PartnerActivityPane";
import { SearchPane } from "./SearchPane";
import { SquadActivityPane } from "./SquadActivityPane";
import { ThemePane } from "./ThemePane";

type OptionsPanesProps = {
  conversationId: string;
  conversation: Conversation | null;
  messages: readonly Message[];
  chatAccent: Given;
  onClose: () => void;
  onStomp: () => void;
  onLeave: () => void;
};

/** Mounted while the sheet is open, so it always begins with the first pane. */
export function OptionsPanes(props: OptionsPanesProps) {
  const { conversationId, conversation, messages, chatAccent, onClose, onStomp, onLeave } = props;
  const isSquad = conversation?.kind === "squad";
  // `as const` keeps each value a literal, so that it fits the Pane type when used as the initial
  // state.
  const first = isSquad
    ? ({ value: "members", label: "Members" } as const)
    : ({ value: "info", label: "Info" } as const);
  // The initial value is read on mount only. Should the conversation turn out to be a squad later,
  // this state wouldn't follow, so the parent gives the component a new key, which mounts it
  // afresh on "members".
  const [pane, setPane] = useState<Pane>(first.value);
  // Lives here and not in SearchPane, so the text is still there when the viewer looks at another
  // tab and comes back.
  const [q, setQ] = useState("");
  // Closes first, so that the sheet doesn't stay over the page that opens.
  const open = (path: string) => {
    onClose();
    openPath(path);
  };
  const chat = { conversationId, chatAccent };
  // Functions, not elements, so that only the selected pane is built on a render. The keys must
  // cover each value of Pane.
  const panes = {
    members: () => (
      <MembersPane
        conversationId={conversationId}
        title={conversation?.title || "Squad"}
        onLeave={onLeave}
      />
    ),
    // Gets `onClose` as well as `onOpen`, since some of its actions close the sheet without going
    // to a page.
    info: () => (
      <InfoPane
        conversation={conversation}
        chatAccent={chatAccent}
        onStomp={onStomp}
        onClose={onClose}
        onOpen={open}
      />
    ),
    search: () => <SearchPane {...chat} q={q} onChangeQ={setQ} />,
    lists: () => <ListsPane {...chat} onOpen={open} />,
    theme: () => (
      <ThemePane
        conversationId={conversationId}
        isSquad={isSquad}
        activeKey={conversation?.theme ?? ""}
      />
    ),
    // A squad's activity is drawn from the messages passed in, while a partner's is looked up by
    // user id. That id is empty until the conversation is there.
    activity: () =>
      isSquad ? (
        <SquadActivityPane messages={messages} chatAccent={chatAccent} onOpen={open} />
      ) : (
        <PartnerActivityPane
          partnerId={conversation?.partner?.user_id ?? ""}
          username={conversation?.partner?.username || conversation?.title || ""}
          chatAccent={chatAccent}
        />
      ),
  };
  // The scroll view is keyed by pane, so each one opens at its top instead of at the offset where
  // the last one was left.
  return (
    <>
      <View style={styles.tabs}>
        <Segments
          scroll
          look="underline"
          options={[first, ...otherPanes].map((option) => ({ ...option, color: chatAccent }))}
          value={pane}
          onChange={setPane}
        />
      </View>
      <ScrollView
        key={pane}
        keyboardShouldPersistTaps="handled"
        style={styles.pane}
        contentContainerStyle={styles.content}
      >
        {panes[pane]()}
      </ScrollView>
    </>
  );
}

/**
 * The values feed the Pane type below, so a tab added here needs an entry in `panes` too.
 */
const otherPanes = [
  { value: "search", label: "Search" },
  { value: "lists", label: "Lists" },
  { value: "theme", label: "Theme" },
  { value: "activity", label: "Activity" },
] as const;

type Pane = "members" | "info" | (typeof otherPanes)[number]["value"];

const styles = StyleSheet.create({
  tabs: { paddingHorizontal: space.s },
  // A fixed height, so that the tabs stay where they are when another pane opens.
  pane: { height: 520, flexGrow: 0, flexShrink: 1 },
  content: { gap: space.m, padding: space.l },
});
