import accountList from './accountList';
import generic from './generic';

export default { accountList, generic };
