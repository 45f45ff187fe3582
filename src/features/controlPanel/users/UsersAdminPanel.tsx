/*
 * Lists the accounts, narrows them by a search and opens one at a time to show its tools. The
 * panel holds the search, the open id and the writes; rows only report a press. As the writes live
 * up here, their banner and the new passwords stay in view when an account is closed or filtered
 * out.
 */
import { memo, type ReactNode, useState } from "react";
import { View } from "react-native";
import type { AdminUserSummary } from "@/api/records/adminUsers";
import { AdminDataRow } from "@/kit/admin/AdminDataRow";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminFeedback } from "@/kit/admin/AdminFeedback";
import { changeDraft } from "@/lib/drafts";
import { isAdmin } from "@/shell/access";
import { useAuth } from "@/shell/session";
import { Card } from "@/ui/Card";
import { InTurn } from "@/ui/InTurn";
import { QueryView } from "@/ui/QueryView";
import { Column } from "@/ui/Row";
import { SearchField } from "@/ui/SearchField";
import { Unhurried } from "@/ui/Unhurried";
import { useInSight } from "@/ui/useInSight";
import { usePageQuery } from "@/ui/usePageQuery";
import { AccountTools, typedAddresses } from "./AccountTools";
import { accountFacts, findAccounts } from "./accounts";
import { accountsQuery } from "./queries";
import { TemporaryPasswordNotice } from "./TemporaryPasswordNotice";
import { useAccountWrites } from "./useAccountWrites";

/** Every account of the service, of which one is open at a time. */
export function UsersAdminPanel() {
  const { user } = useAuth();
  const accounts = usePageQuery(accountsQuery);
  const writes = useAccountWrites();
  const [search, setSearch] = useState("");
  // One id instead of a flag for each row, so two accounts can't be open together. It survives a
  // search: an open account that is filtered out is open again when it returns.
  const [openId, setOpenId] = useState("");
  // Gets the state that the row had when it was pressed, so a press on an open row closes it, and
  // one on any other puts its id in place of the last.
  const toggle = (id: string, isOpen: boolean) => {
    setOpenId(isOpen ? "" : id);
    // Closing an account by its row drops the address typed for it, so the stored one is there
    // next time. Opening another account leaves the draft alone. The key has to be the same pair
    // that `AccountTools` uses, the staff member and then the account.
    if (isOpen) changeDraft(typedAddresses, [user?.id, id], () => undefined);
  };
  return (
    <Card
      title="Users"
      description="Reach, reset and resync any account. Temp passwords appear once — hand them over immediately."
    >
      <SearchField
        placeholder="Search by username, email or game ID…"
        value={search}
        onChangeText={setSearch}
      />
      {writes.passwords.map((password) => (
        <TemporaryPasswordNotice
          key={password.temp_password}
          password={password}
          onDismiss={() => writes.forgetPassword(password.username)}
        />
      ))}
      <AdminFeedback {...writes.banner} />
      <QueryView
        query={accounts}
        errorText="Could not load the accounts."
        empty={<AdminEmpty>No accounts match.</AdminEmpty>}
      >
        {(all) => {
          // Searched on what is already loaded, with no request for each letter. "No accounts
          // match" appears in two places: here when the search finds nothing, and above when the
          // list itself is empty.
          const found = findAccounts(all, search);
          return (
            <Unhurried>
              {found.length ? (
                <Column>
                  <InTurn>
                    {found.map((account) => (
                      <Account key={account.id} isOpen={account.id === openId}>
                        <AccountRow
                          account={account}
                          isOpen={account.id === openId}
                          onPress={toggle}
                        />
                        {account.id === openId && (
                          <AccountTools account={account} writes={writes} />
                        )}
                      </Account>
                    ))}
                  </InTurn>
                </Column>
              ) : (
                <AdminEmpty>No accounts match.</AdminEmpty>
              )}
            </Unhurried>
          );
        }}
      </QueryView>
    </Card>
  );
}

/** It stays in sight when a long one above it closes. The panel would look too early: rows are drawn after a press. */
const Account = ({ isOpen, children }: { isOpen: boolean; children: ReactNode }) => (
  <View ref={useInSight(isOpen)}>{children}</View>
);

/**
 * `onPress` is given the id and the state, so one function serves all the rows and none needs a
 * closure of its own.
 */
type AccountRowProps = {
  account: AdminUserSummary;
  isOpen: boolean;
  onPress: (id: string, isOpen: boolean) => void;
};

/** One of hundreds, between which somebody is typing a name. */
const AccountRow = memo(function AccountRow({ account, isOpen, onPress }: AccountRowProps) {
  // An account without a username goes by its id, and a missing or empty email is said in words,
  // so neither line is ever blank.
  return (
    <AdminDataRow
      title={`${account.username ?? account.id}${isAdmin(account) ? "  ★ admin" : ""}`}
      detail={account.email || "no email on file"}
      meta={accountFacts(account)}
      selected={isOpen}
      onPress={() => onPress(account.id, isOpen)}
    />
  );
});
