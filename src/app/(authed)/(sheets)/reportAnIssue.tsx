export { ReportAnIssue as default } from '@/features/support/reportAnIssue/ReportAnIssue';
