import { type EmployerInfoData, employerInfoShape } from '@/api/endpoints/EmployerInfoData';
import type { ItemAddInfo } from '@/api/endpoints/ItemAddInfo';
import { type ResumeData, resumeShape } from '@/api/endpoints/ResumeData';
import { type AnyShape, fitToShape } from '@/api/fitToShape';

/**
 * The server sends `[]` if the user hasn't filled in a resume or employer data yet: the form then shows an empty
 * section. Without a value, it shows none.
 */
const read = (record: unknown, shape: AnyShape) => (record ? (fitToShape(record, shape) ?? {}) : undefined);

/** What the form shows of the person: a resume in ads of job seekers, the employer in job offers. */
export const ownerOf = ({ resume, employerInfo }: ItemAddInfo) => ({
  resume: read(resume, resumeShape) as ResumeData | undefined,
  employerInfo: read(employerInfo, employerInfoShape) as EmployerInfoData | undefined,
});
