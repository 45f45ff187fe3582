import { AdminEmpty } from "@/kit/admin/AdminEmpty";

export const UsersAdminPanel = () => <AdminEmpty>Coming soon.</AdminEmpty>;
