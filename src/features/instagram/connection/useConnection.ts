/*
 * Bundles the four writes that manage the Instagram connection: login, sync, webhook repair and
 * disconnect. Each reports its outcome through the screen's tell callback and then has the cached
 * status read again, and those that affect the inbox also refresh or drop its cached data. The
 * caller gets a pending flag and a starter for each write, with a question put before
 * disconnecting.
 */
import { useQueryClient } from "@tanstack/react-query";
import { cancelFirstReads, changeCached, readAnew } from "@/api/cache";
import { lookWhether, perhapsDone } from "@/api/lostAnswers";
import type { InstagramStatus } from "@/api/records/instagram";
import { instagramApi } from "@/api/registry";
import {
  forgetInstagram,
  instagramStatusQuery,
  instagramThreadsQuery,
} from "@/kit/channels/queries";
import { errorText } from "@/lib/errors";
import { recordFrom } from "@/lib/records";
import { consent } from "@/platform/consent";
import { confirmAction } from "@/ui/dialogs";
import { useWrite } from "@/ui/useWrite";
import { readReturn } from "./readReturn";

type ConnectionTexts = {
  connected: string;
  /** When the service names no page to log in on. */
  noLogin: string;
  notRepaired: string;
  /** What is lost with a disconnect, and the button that agrees to it. */
  question: string;
  confirmLabel: string;
  disconnected: string;
};

type ConnectionOptions = {
  /** The screen, since each shows how its own presses have ended. */
  screen: string;
  texts: ConnectionTexts;
  /**
   * Takes one outcome at a time; an empty object carries neither message nor error.
   */
  tell: (outcome: { message?: string; error?: string }) => void;
};

/** Connects the venue's Instagram account, keeps it in order, and disconnects it: for all administrators at once. */
export function useConnection({ screen, texts, tell }: ConnectionOptions) {
  const client = useQueryClient();
  // Status and thread list are separate cache entries, so a write can refresh the status and leave
  // the inbox alone, as the repair does.
  const statusKey = { queryKey: instagramStatusQuery.queryKey };
  const listKey = { queryKey: instagramThreadsQuery.queryKey };
  const readStatus = () => client.invalidateQueries(statusKey);
  async function readList() {
    // One that began before would show the inbox as it was.
    await cancelFirstReads(client, listKey);
    await client.invalidateQueries(listKey);
  }
  // Options common to the four writes. Each spreads them and adds its own name; the fallback is
  // handed to errorText along with the error.
  const telling = (fallback: string) => ({
    item: screen,
    nowOrNever: true,
    failureTitle: "Instagram",
    onError(error: Error) {
      tell({ error: errorText(error, fallback) });
      // Another administrator may have disconnected the account.
      void readStatus();
    },
  });

  const login = useWrite({
    ...telling("Could not start Instagram Login."),
    name: "instagram-login",
    // The whole login is one mutation, so connecting stays true while the login page is open.
    // Anything thrown on the way ends in the shared onError.
    async mutationFn() {
      // The same link goes to the service, as the place to return to, and to the consent page, as
      // the link to wait for.
      const linkBack = consent.linkTo("instagram-callback");
      const { auth_url } = recordFrom(await instagramApi.connectStart({ next_path: linkBack }));
      if (!auth_url) throw new Error(texts.noLogin);
      const link = await consent.ask(auth_url, linkBack);
      // Closed without an answer.
      if (link === undefined) return;
      const { isError, message } = readReturn(link);
      // A blank message has already become undefined in readReturn, so the general text takes its
      // place.
      if (isError) throw new Error(message ?? "Instagram connection failed.");
      // Until then the page still offers to connect.
      await readAnew(client, statusKey);
      tell({ message: message ?? texts.connected });
      // Awaited, so the login counts as pending until the list has been read again.
      await readList();
    },
  });

  const sync = useWrite({
    ...telling("Instagram sync failed."),
    name: "instagram-sync",
    mutationFn: async () => recordFrom(await instagramApi.sync().catch(perhapsDone)),
    // A count missing from the answer is reported as 0.
    onSuccess({ threads_synced = 0, messages_added = 0, profiles_refreshed = 0 }) {
      tell({
        message: `Synced ${threads_synced} conversations · ${messages_added} new messages · ${profiles_refreshed} avatars refreshed.`,
      });
      void readStatus();
      void readList();
    },
  });

  const repair = useWrite({
    ...telling(texts.notRepaired),
    name: "instagram-repair",
    mutationFn: () => instagramApi.subscribeWebhook(),
    onSuccess() {
      tell({ message: "Instagram webhook subscription repaired." });
      void readStatus();
    },
  });

  const disconnect = useWrite<void, { warning?: string | null } | undefined>({
    ...telling("Could not disconnect Instagram."),
    name: "instagram-disconnect",
    mutationFn: () => instagramApi.disconnect(),
    // For a disconnect whose answer was lost: asks for the status and looks whether the account is
    // gone. Only connected: false proves it, since a missing or null value is taken as still
    // connected. Then {} stands in for the answer, which carries no warning.
    recover: () => async () => {
      const isGone = lookWhether(instagramApi.status, ({ connected }) => !(connected ?? true));
      return (await isGone()) && {};
    },
    onSuccess(answer) {
      // Changes the cached status at once, so the page shows the account as disconnected before
      // the new reading arrives.
      changeCached<InstagramStatus>(client, statusKey, (status) => ({
        ...status,
        connected: false,
      }));
      // A warning means the disconnect went through with a reservation. It takes the place of the
      // success text and is told as an error.
      tell(answer?.warning ? { error: answer.warning } : { message: texts.disconnected });
      void forgetInstagram(client);
      void readStatus();
    },
  });

  return {
    connecting: login.isPending,
    syncing: sync.isPending,
    repairing: repair.isPending,
    disconnecting: disconnect.isPending,
    connect() {
      // Clears the outcome of an earlier attempt. A login page closed without an answer tells
      // nothing, so an old message would otherwise remain.
      tell({});
      login.write();
    },
    sync: () => sync.write(),
    repair: () => repair.write(),
    disconnect: () =>
      confirmAction("Disconnect Instagram?", texts.question, () => disconnect.write(), {
        confirmLabel: texts.confirmLabel,
        destructive: true,
      }),
  };
}
