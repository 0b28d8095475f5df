// npm runs this after each installation, whoever asked for one.
import { recordInstallation } from './lib/install.mjs';

recordInstallation();
