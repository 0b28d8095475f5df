// The names of all screens and stacks: modules meet by them alone. A name is its member's own text.
// A module that needs another one adds it here, with its parameters in params.ts.

export enum RootStackRoutes {
  OnboardingStack = 'OnboardingStack',
  AppTabs = 'AppTabs',
  AccountDetailStack = 'AccountDetailStack',
  AccountOverview = 'AccountOverview',
  AccountsImportStack = 'AccountsImportStack',
  ActivityCenterStack = 'ActivityCenterStack',
  AddCoinAccountStack = 'AddCoinAccountStack',
  AppsEmbedding = 'AppsEmbedding',
  AssetsStack = 'AssetsStack',
  AuthorizeDeviceStack = 'AuthorizeDeviceStack',
  BackupFailedModal = 'BackupFailedModal',
  ComponentGallery = 'ComponentGallery',
  ConnectPermissions = 'ConnectPermissions',
  ConnectPopup = 'ConnectPopup',
  DemoAccountQuestionnaireStack = 'DemoAccountQuestionnaireStack',
  DeviceCompromisedModal = 'DeviceCompromisedModal',
  DeviceOnboardingStack = 'DeviceOnboardingStack',
  DeviceSettingsStack = 'DeviceSettingsStack',
  FeatureFeedbackModal = 'FeatureFeedbackModal',
  HowStakeWorksScreen = 'HowStakeWorksScreen',
  PassphraseStack = 'PassphraseStack',
  ReceiveStack = 'ReceiveStack',
  SendStack = 'SendStack',
  SettingsScreenStack = 'SettingsScreenStack',
  SignAndVerify = 'SignAndVerify',
  SignAndVerifyStack = 'SignAndVerifyStack',
  StakingClaimReview = 'StakingClaimReview',
  StakingForm = 'StakingForm',
  StakingManagement = 'StakingManagement',
  StakingTransactionDataReview = 'StakingTransactionDataReview',
  StellarManageTokenStack = 'StellarManageTokenStack',
  TradingLocationModal = 'TradingLocationModal',
  TradingStack = 'TradingStack',
  TransactionDetailStack = 'TransactionDetailStack',
  UnstakeFlow = 'UnstakeFlow',
  WalletConnectPair = 'WalletConnectPair',
  WalletConnectSessionPopup = 'WalletConnectSessionPopup',
  WalletConnectSwitchAccount = 'WalletConnectSwitchAccount',
  YieldNavigator = 'YieldNavigator',
  YieldVaultDetail = 'YieldVaultDetail',
}

export enum AppTabsRoutes {
  HomeStack = 'HomeStack',
  AccountsStack = 'AccountsStack',
  Trading = 'Trading',
  Settings = 'Settings',
  EarnStack = 'EarnStack',
}

export enum HomeStackRoutes {
  Home = 'Home',
}

export enum AccountsStackRoutes {
  Accounts = 'Accounts',
}

export enum EarnStackRoutes {
  Earn = 'Earn',
}

export enum OnboardingStackRoutes {
  Welcome = 'Welcome',
  AnalyticsConsent = 'AnalyticsConsent',
  Biometrics = 'Biometrics',
  TradingLocation = 'TradingLocation',
}

export enum AccountDetailStackRoutes {
  AccountDetail = 'AccountDetail',
  AccountSettings = 'AccountSettings',
}

export enum AccountsImportStackRoutes {
  SelectNetwork = 'SelectNetwork',
  XpubScan = 'XpubScan',
  AccountImportLoading = 'AccountImportLoading',
  AccountImportSummary = 'AccountImportSummary',
}

export enum AddCoinAccountStackRoutes {
  AddCoinAccount = 'AddCoinAccount',
  SelectAccountType = 'SelectAccountType',
  AddCoinDiscoveryRunning = 'AddCoinDiscoveryRunning',
  AddCoinDiscoveryFinished = 'AddCoinDiscoveryFinished',
}

export enum AssetsStackRoutes {
  AssetDetail = 'AssetDetail',
  HiddenTokens = 'HiddenTokens',
}

export enum TransactionDetailStackRoutes {
  TransactionDetail = 'TransactionDetail',
  CancelTransaction = 'CancelTransaction',
}

export enum SendStackRoutes {
  SendAccounts = 'SendAccounts',
  SendOutputs = 'SendOutputs',
  SendUtxo = 'SendUtxo',
  SendDestinationTagReview = 'SendDestinationTagReview',
  SendAddressReview = 'SendAddressReview',
  SendOutputsReview = 'SendOutputsReview',
}

export enum ReceiveStackRoutes {
  ReceiveCrossroads = 'ReceiveCrossroads',
  ReceiveDiscovery = 'ReceiveDiscovery',
  ReceiveAccounts = 'ReceiveAccounts',
  ReceiveAddress = 'ReceiveAddress',
  ReceiveAddressVerification = 'ReceiveAddressVerification',
  ReceiveAddressList = 'ReceiveAddressList',
  ReceiveAddressDetail = 'ReceiveAddressDetail',
}

export enum ReceiveAddressVerificationStackRoutes {
  DeviceConnectionGuard = 'DeviceConnectionGuard',
  ContinueOnKorvel = 'ContinueOnKorvel',
}

export enum SignAndVerifyStackRoutes {
  DeviceConnectionGuard = 'DeviceConnectionGuard',
  ContinueOnKorvel = 'ContinueOnKorvel',
}

export enum StellarManageTokenStackRoutes {
  ManualTokenInput = 'ManualTokenInput',
  ActivationFee = 'ActivationFee',
  DeactivationFee = 'DeactivationFee',
}

export enum TradingStackRoutes {
  TradingSellPreview = 'TradingSellPreview',
  TradingSellTransactionReview = 'TradingSellTransactionReview',
  TradingExchangeTransactionReview = 'TradingExchangeTransactionReview',
  TradingMyAsset = 'TradingMyAsset',
  TradingTradeableAsset = 'TradingTradeableAsset',
  ReceiveAccounts = 'ReceiveAccounts',
  TradingReceiveAddressPicker = 'TradingReceiveAddressPicker',
  TradingHistoryList = 'TradingHistoryList',
  TradingHistoryDetail = 'TradingHistoryDetail',
  TradingBuyPreview = 'TradingBuyPreview',
  TradingExchangePreview = 'TradingExchangePreview',
  TradingExchangeApproval = 'TradingExchangeApproval',
  TradingExchangeRevoke = 'TradingExchangeRevoke',
  TradingConfirming = 'TradingConfirming',
  TradingSellCompletion = 'TradingSellCompletion',
}

export enum YieldStackRoutes {
  HowYieldWorks = 'HowYieldWorks',
  YieldConsents = 'YieldConsents',
  YieldDeposit = 'YieldDeposit',
  YieldDepositRevoke = 'YieldDepositRevoke',
  YieldWithdraw = 'YieldWithdraw',
  YieldClaim = 'YieldClaim',
  WrapNativeToken = 'WrapNativeToken',
  UnwrapNativeToken = 'UnwrapNativeToken',
  YieldReview = 'YieldReview',
  YieldComplete = 'YieldComplete',
}

export enum AuthorizeDeviceStackRoutes {
  CoinEnablingInit = 'CoinEnablingInit',
  ConnectAndUnlockDevice = 'ConnectAndUnlockDevice',
  ConnectDeviceCrossroads = 'ConnectDeviceCrossroads',
  ContinueOnKorvel = 'ContinueOnKorvel',
  DeviceConnectionGuard = 'DeviceConnectionGuard',
  PassphraseConfirmOnKorvel = 'PassphraseConfirmOnKorvel',
  PassphraseEnterOnKorvel = 'PassphraseEnterOnKorvel',
  PassphraseForm = 'PassphraseForm',
  PinMatrix = 'PinMatrix',
  RemoveBluetoothDevice = 'RemoveBluetoothDevice',
  KhpCodeEntry = 'KhpCodeEntry',
  KhpConfirmation = 'KhpConfirmation',
  TurnOnAndUnlockDevice = 'TurnOnAndUnlockDevice',
}

export enum PassphraseStackRoutes {
  DeviceConnectionGuard = 'DeviceConnectionGuard',
  PassphraseForm = 'PassphraseForm',
  PassphraseEnterOnKorvel = 'PassphraseEnterOnKorvel',
  PassphraseConfirmOnKorvel = 'PassphraseConfirmOnKorvel',
  PassphraseLoading = 'PassphraseLoading',
  PassphraseEmptyWallet = 'PassphraseEmptyWallet',
  PassphraseVerifyEmptyWallet = 'PassphraseVerifyEmptyWallet',
}

export enum DeviceOnboardingStackRoutes {
  DeviceDisconnected = 'DeviceDisconnected',
  UninitializedDeviceLanding = 'UninitializedDeviceLanding',
  SuspiciousDevice = 'SuspiciousDevice',
  SecurityCheck = 'SecurityCheck',
  FirmwareInfo = 'FirmwareInfo',
  ConfirmFirmwareUpdate = 'ConfirmFirmwareUpdate',
  FirmwareInstallation = 'FirmwareInstallation',
  KhpPairingInfo = 'KhpPairingInfo',
  KhpConfirmation = 'KhpConfirmation',
  KhpCodeEntry = 'KhpCodeEntry',
  KhpPairingSuccess = 'KhpPairingSuccess',
  DeviceAuthenticity = 'DeviceAuthenticity',
  DeviceAuthenticitySuccess = 'DeviceAuthenticitySuccess',
  DeviceTutorial = 'DeviceTutorial',
  CreateOrRecoverCrossroads = 'CreateOrRecoverCrossroads',
  CreateWalletLoading = 'CreateWalletLoading',
  WalletBackupTutorial = 'WalletBackupTutorial',
  WalletCreation = 'WalletCreation',
  WalletCreatedSuccess = 'WalletCreatedSuccess',
  WalletBackupRecap = 'WalletBackupRecap',
  RecoveryInstructions = 'RecoveryInstructions',
  WalletRecovery = 'WalletRecovery',
  WalletRecoveryRecap = 'WalletRecoveryRecap',
  CreatePin = 'CreatePin',
  Congratulations = 'Congratulations',
}

export enum DeviceSettingsStackRoutes {
  DeviceSettings = 'DeviceSettings',
  DeviceConnection = 'DeviceConnection',
  DeviceBackupAndPassphrase = 'DeviceBackupAndPassphrase',
  DeviceAuthenticity = 'DeviceAuthenticity',
  WipeDevice = 'WipeDevice',
  ForgetDevice = 'ForgetDevice',
  DevicePassphraseStack = 'DevicePassphraseStack',
  DeviceAuthenticityStack = 'DeviceAuthenticityStack',
  WipeDeviceStack = 'WipeDeviceStack',
  DeviceCheckBackupStack = 'DeviceCheckBackupStack',
  DeviceMakeBackupStack = 'DeviceMakeBackupStack',
  DevicePinProtectionStack = 'DevicePinProtectionStack',
  FirmwareLanguageStack = 'FirmwareLanguageStack',
  DeviceFirmware = 'DeviceFirmware',
  FirmwareUpdateStack = 'FirmwareUpdateStack',
  DeviceAutoConnectStack = 'DeviceAutoConnectStack',
  DeviceNameStack = 'DeviceNameStack',
}

export enum DeviceAutoConnectStackRoutes {
  DeviceConnectionGuard = 'DeviceConnectionGuard',
  ConfirmAutoConnect = 'ConfirmAutoConnect',
}

export enum DeviceCheckBackupStackRoutes {
  CheckBackupTutorial = 'CheckBackupTutorial',
  CheckBackup = 'CheckBackup',
  CheckBackupSupport = 'CheckBackupSupport',
  CheckBackupFail = 'CheckBackupFail',
  CheckBackupRecap = 'CheckBackupRecap',
  CheckBackupSuccess = 'CheckBackupSuccess',
}

export enum DeviceNameStackRoutes {
  DeviceConnectionGuard = 'DeviceConnectionGuard',
  DeviceName = 'DeviceName',
  DeviceNameLoadingScreen = 'DeviceNameLoadingScreen',
  ContinueOnKorvel = 'ContinueOnKorvel',
}

export enum DevicePassphraseStackRoutes {
  DeviceConnectionGuard = 'DeviceConnectionGuard',
  ContinueOnKorvel = 'ContinueOnKorvel',
}

export enum FirmwareLanguageStackRoutes {
  DeviceConnectionGuard = 'DeviceConnectionGuard',
  ConfirmLanguageChange = 'ConfirmLanguageChange',
}

export enum FirmwareUpdateStackRoutes {
  DeviceConnectionGuard = 'DeviceConnectionGuard',
  ConfirmFirmwareUpdate = 'ConfirmFirmwareUpdate',
  FirmwareInstallation = 'FirmwareInstallation',
  KhpConfirmation = 'KhpConfirmation',
}

export enum ForgetDeviceStackRoutes {
  ForgetDeviceGuide = 'ForgetDeviceGuide',
  ForgetDeviceConfirmation = 'ForgetDeviceConfirmation',
  ForgetDeviceFinish = 'ForgetDeviceFinish',
}

export enum WipeDeviceStackRoutes {
  ContinueOnKorvel = 'ContinueOnKorvel',
  WipeDeviceLoadingScreen = 'WipeDeviceLoadingScreen',
}

export enum SettingsStackRoutes {
  SettingsAdvanced = 'SettingsAdvanced',
  SettingsAppLog = 'SettingsAppLog',
  SettingsAutoEject = 'SettingsAutoEject',
  SettingsDevUtils = 'SettingsDevUtils',
  SettingsDustPhishing = 'SettingsDustPhishing',
  SettingsMessageSystemExperiments = 'SettingsMessageSystemExperiments',
  SettingsMessageSystemManager = 'SettingsMessageSystemManager',
  SettingsNetworkBackends = 'SettingsNetworkBackends',
  SettingsNetworks = 'SettingsNetworks',
  SettingsPreferences = 'SettingsPreferences',
  SettingsPrivacy = 'SettingsPrivacy',
  SettingsSecurity = 'SettingsSecurity',
  SettingsSupport = 'SettingsSupport',
  SettingsTradingLocation = 'SettingsTradingLocation',
  SettingsVeltoSync = 'SettingsVeltoSync',
  TurnOffDeviceAuthenticityCheck = 'TurnOffDeviceAuthenticityCheck',
  TurnOffFirmwareAuthenticityCheck = 'TurnOffFirmwareAuthenticityCheck',
}

export enum ActivityCenterStackRoutes {
  ActivityCenter = 'ActivityCenter',
}

export enum DemoAccountQuestionnaireStackRoutes {
  Intro = 'Intro',
  Reason = 'Reason',
  VeltoAction = 'VeltoAction',
  Success = 'Success',
}
