import { AdminEmpty } from "@/kit/admin/AdminEmpty";

export const CustomersAdminPanel = () => <AdminEmpty>Coming soon.</AdminEmpty>;
