export { CellarLanding as default } from '@/features/collection/landing/CellarLanding';
