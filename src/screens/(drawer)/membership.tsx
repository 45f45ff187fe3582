export { MembershipRedirect as default } from "@/features/dojo/membership/MembershipRedirect";
