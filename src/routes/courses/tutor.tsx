export { default } from '@/components/RoutePlaceholder';
