export { CellarScope as default } from '@/features/collection/scope/CellarScope';
