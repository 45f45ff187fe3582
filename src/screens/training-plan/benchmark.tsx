export { BenchmarkScreen as default } from "@/features/training/benchmark/BenchmarkScreen";
