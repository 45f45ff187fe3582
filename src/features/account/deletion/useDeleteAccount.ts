import { isAnswerLost } from "@/api/lostAnswers";
import { authApi } from "@/api/registry";
import { changeSession, watchSessions } from "@/api/session";
import { clearToken, setToken } from "@/api/tokenStore";
import { within } from "@/lib/wait";
import { stopBackgroundCheckin } from "@/shell/checkin/backgroundCheckin";
import { forgetDrafts } from "@/shell/keptDrafts";
import { isAuthRejection } from "@/shell/restoreSession";
import { notify } from "@/ui/dialogs";
import { useWrite } from "@/ui/useWrite";

/** Waits for the phone, which may refuse or never answer. */
const attempt = (work: Promise<unknown>) =>
  within(3_000, work).then(
    () => true,
    () => false,
  );

/** Signs out of an account that is gone. Unlike a usual sign-out, nothing the phone fails to do can stop it. */
async function leave() {
  if (!(await attempt(clearToken()))) await attempt(setToken(""));
  await attempt(stopBackgroundCheckin());
  changeSession();
  forgetDrafts();
  notify(
    "Account deleted",
    "Your account and its data have been deleted. Thanks for playing with us.",
  );
}

/** Whether the service still knows the user. */
const isGone = () =>
  authApi.me().then(
    () => undefined,
    (failure) => {
      if (isAuthRejection(failure)) return true;
      throw failure;
    },
  );

/** Whether a deletion was sent that nobody has answered. Only then a refused sign-in may mean that the account is gone. */
let isUnanswered = false;
watchSessions(() => {
  isUnanswered = false;
});

/** Deletes the user's own account and signs them out, which opens the login screen. */
export const useDeleteAccount = () =>
  useWrite({
    name: "delete-account",
    secret: true,
    nowOrNever: true,
    recover: () => isGone,
    mutationFn: (password: string) =>
      authApi.deleteAccount(password).catch(async (failure) => {
        if (isAnswerLost(failure)) isUnanswered = true;
        if (!isUnanswered || !isAuthRejection(failure) || !(await isGone())) throw failure;
      }),
    onSuccess: () => void leave(),
  });
