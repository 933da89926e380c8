export { ReportAnIssueCamera as default } from '@/features/camera/photos/ReportAnIssueCamera';
