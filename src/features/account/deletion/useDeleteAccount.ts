import { authApi } from "@/api/registry";
import { changeSession } from "@/api/session";
import { setToken } from "@/api/tokenStore";
import { stopBackgroundCheckin } from "@/shell/checkin/backgroundCheckin";
import { useAuth } from "@/shell/session";
import { notify } from "@/ui/dialogs";
import { useWrite } from "@/ui/useWrite";

const ignore = () => undefined;

/** Ends the session of an account that is gone, also where the phone fails to remove its token. */
async function leave(signOut: () => Promise<void>) {
  try {
    await signOut();
  } catch {
    await setToken("").catch(ignore);
    await stopBackgroundCheckin().catch(ignore);
    changeSession();
  }
  notify(
    "Account deleted",
    "Your account and its data have been deleted. Thanks for playing with us.",
  );
}

/** Deletes the user's own account and signs them out, which opens the login screen. */
export function useDeleteAccount() {
  const { signOut } = useAuth();
  return useWrite({
    name: "delete-account",
    secret: true,
    mutationFn: (password: string) => authApi.deleteAccount(password),
    onSuccess: () => void leave(signOut),
  });
}
