import { HELP_URL } from '../../../app/config';
import { InAppWebView } from '../../../widgets';

/** The help site inside the cabinet. */
const KnowledgeBase = () => <InAppWebView url={HELP_URL} />;

export default KnowledgeBase;
