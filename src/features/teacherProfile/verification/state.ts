import type { MyInfo, VerifyingDocumentType } from '../../../api';
import { DocumentVerificationStatus } from '../../../enums';
import type { PickedFile } from '../../../platform/filePicker.types';

/** What a photo is to prove. */
export type VerificationData = {
  type: VerifyingDocumentType;
  /** Of a diploma. */
  educationId?: number;
};

export type VerificationState = {
  /** The server has told how far the documents are. */
  initialized: boolean;
  loadingError: boolean;
  personVerificationState: DocumentVerificationStatus;
  statusVerificationState: DocumentVerificationStatus;
  noStatusVerificationNeeded: boolean;
  educations: MyInfo['educations'];

  documentUploading: boolean;
  documentSuccessfullyUploaded: boolean;
  documentUploadingError: boolean;
  /** Why the server refused the document; empty where it gave no reason. */
  documentRefusal: string;
  attachDocumentMenuVisibility: boolean;
  /** While it is there, its preview is open. */
  file?: PickedFile;
  verificationData: VerificationData | null;
};

export const noDocument = {
  documentUploading: false,
  documentSuccessfullyUploaded: false,
  documentUploadingError: false,
  documentRefusal: '',
  file: undefined,
  verificationData: null,
};

export const initialState: VerificationState = {
  initialized: false,
  loadingError: false,
  personVerificationState: DocumentVerificationStatus.NotSet,
  statusVerificationState: DocumentVerificationStatus.NotSet,
  noStatusVerificationNeeded: false,
  educations: [],
  attachDocumentMenuVisibility: false,
  ...noDocument,
};
