export { VisitDojoScreen as default } from "@/features/dojo/visit/VisitDojoScreen";
