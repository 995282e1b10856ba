export { default } from '@/components/support/SupportCaseScreen';
