export { useUploadVideo } from './uploadVideo';
