import { type EmployerInfoData, employerInfoShape } from '@/api/endpoints/EmployerInfoData';
import type { ItemAddInfo } from '@/api/endpoints/ItemAddInfo';
import { type ResumeData, resumeShape } from '@/api/endpoints/ResumeData';
import { type AnyShape, makeSound } from '@/api/makeSound';

/** An empty record is there to be filled in; the server writes it as a list. */
const read = (record: unknown, shape: AnyShape) => (record ? (makeSound(record, shape) ?? {}) : undefined);

/** What the form shows of the person: who looks for work has a resume, who offers it tells of the employer. */
export const ownerOf = ({ resume, employerInfo }: ItemAddInfo) => ({
  resume: read(resume, resumeShape) as ResumeData | undefined,
  employerInfo: read(employerInfo, employerInfoShape) as EmployerInfoData | undefined,
});
