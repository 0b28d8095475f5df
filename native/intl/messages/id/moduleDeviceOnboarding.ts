import type { Translated } from '../../catalogue';
import type english from '../en/moduleDeviceOnboarding';

export default {
  exitAlert: {
    title: 'Keluar dari penyiapan?',
    description:
      'Tidak ada yang hilang. Anda dapat melanjutkan kapan saja dengan menghubungkan Korvel lagi.',
    walletIsLost:
      'Korvel Anda sedang membuat dompet Anda. Jika keluar sekarang, Anda harus mulai lagi dengan dompet baru.',
    continueButton: 'Lanjutkan',
    exitButton: 'Keluar',
  },
  deviceDisconnectedAlert: {
    title: 'Korvel Anda terputus',
    description: 'Hubungkan lagi untuk melanjutkan penyiapan.',
    reconnectButton: 'Hubungkan lagi',
  },
  landingScreen: {
    title: 'Siapkan Korvel Anda',
    subtitle: 'Perlu sekitar sepuluh menit. Siapkan kartu untuk cadangan dan pena.',
    startButton: 'Mulai',
    differentButton: 'Perangkat saya tampak berbeda',
  },
  suspiciousDeviceScreen: {
    title: 'Jangan pakai dulu',
    subtitle:
      'Seseorang mungkin pernah memegang perangkat ini. Perangkat ini bisa mengambil koin Anda nanti.',
    advice: {
      unplug: 'Cabut perangkat, dan simpan kotaknya.',
      noWallet: 'Jangan taruh dompet di dalamnya, dan jangan pernah pakai dompet bawaannya.',
      write: 'Tulis kepada kami: kita cari tahu bersama apakah perangkat ini aman.',
    },
    helpButton: 'Dapatkan bantuan',
    backButton: 'Ternyata semuanya baik',
  },
  securityCheckScreen: {
    title: 'Apakah benar-benar baru?',
    subtitle: 'Memeriksa kotaknya melindungi Anda dari perangkat yang sudah diubah orang.',
    yes: 'Ya',
    no: 'Tidak, atau saya tidak yakin',
    untrustedReseller: {
      title: 'Berasal dari penjual yang Anda percaya',
      description: 'Dari toko kami sendiri, atau dari penjual yang tercantum di situs kami.',
    },
    plasticWrap: {
      title: 'Pembungkusnya tertutup',
      description: 'Nama kami tercetak di seluruh plastiknya, dan belum ada yang membukanya.',
    },
    packaging: {
      title: 'Kotaknya utuh',
      description: 'Kotaknya dilem, dan harus disobek untuk dibuka.',
    },
    securitySeal: {
      title: 'Segel di colokannya utuh',
      description: 'Hologram kecilnya tidak ada sayatan, kotoran, atau bekas lem.',
    },
    firmwareAlreadyInstalled: {
      title: 'Anda pernah memakainya',
      description: 'Sudah ada firmware di dalamnya. Perangkat baru datang tanpa firmware.',
    },
  },
  firmwareInfoScreen: {
    subtitle:
      'Perangkat baru datang tanpa firmware, agar tidak ada yang dapat menaruh hal lain di sana.',
  },
  confirmFirmwareUpdateScreen: {
    title: 'Ada firmware yang lebih baru',
    subtitle: 'Versi {version} siap untuk Korvel Anda.',
  },
  deviceAuthenticitySuccessScreen: {
    title: 'Korvel Anda asli',
    subtitle: '{deviceName} telah membuktikan bahwa kami yang membuatnya.',
  },
  deviceTutorialScreen: { title: 'Korvel Anda menunjukkan cara kerjanya', actionLabel: 'Lewati' },
  createOrRecoverScreen: {
    title: 'Sudah punya dompet?',
    subtitle: 'Bawa ke sini dengan cadangannya, atau biarkan perangkat ini membuat yang baru.',
    createButton: 'Buat dompet baru',
    recoverButton: 'Pulihkan dari cadangan',
  },
  createWalletLoadingScreen: { title: 'Menyiapkan dompet baru Anda' },
  walletBackupTutorialScreen: {
    step1: {
      callout: 'Cadangan dompet Anda',
      title: 'Beberapa kata di kartu',
      description:
        'Kata-kata itu kunci koin Anda. Perangkat menampilkannya satu kali, dan Anda mencatatnya.',
    },
    step2: {
      callout: 'Mengapa Anda membutuhkannya',
      title: 'Perangkat dapat diganti, dompetnya hanya dengan cadangan',
      risks: { stolen: 'Dicuri', lost: 'Hilang', damaged: 'Rusak' },
    },
    step3: {
      callout: 'Siapa yang tahu kata-katanya',
      title: 'Hanya perangkat dan Anda',
      description:
        'Siapa pun yang memintanya tidak bermaksud menolong Anda. Kami tidak pernah meminta.',
      device: { title: 'Korvel Anda', description: 'Membuat kata-kata dan menyimpannya' },
      words: { title: 'Kartu Anda', description: 'Satu-satunya salinan' },
      app: {
        title: 'Ponsel dan komputer',
        description: 'Tidak pernah tahu: jangan difoto, jangan disimpan di file',
      },
    },
    step4: {
      callout: 'Tempat menyimpannya',
      title: 'Tersembunyi dan kering, seperti perhiasan',
      description:
        'Siapa yang menemukan kartu memiliki koin Anda. Siapa yang kehilangan kartu bisa kehilangan koinnya.',
    },
    step5: {
      callout: 'Cadangan yang mana',
      title: 'Yang ini cocok untuk hampir semua orang',
      description: 'Anda dapat memilih yang lain untuk dompet baru Anda.',
      changeButton: 'Tampilkan semua cadangan',
    },
    step6: {
      callout: 'Siap?',
      title: 'Ambil kartu dan pena',
      description:
        'Lakukan sendirian dan jangan terburu-buru. Jika perangkat dicabut saat menampilkan kata-kata, Anda mulai lagi dengan dompet baru.',
      createButton: 'Buat dompet',
    },
  },
  walletBackupSheet: {
    title: 'Pilih cadangan',
    timeLabel: 'Waktu',
    formatLabel: 'Bentuk',
    storageLabel: 'Penyimpanan',
    shamirSingle: {
      title: 'Satu kartu dengan 20 kata',
      description: 'Untuk hampir semua orang',
      timeDescription: 'Sekitar <bold>5 menit</bold>.',
      formatDescription: '<bold>20 kata</bold> yang dapat mengenali salah tulis.',
      storageDescription: 'Satu kartu di tempat yang aman.',
    },
    shamirAdvanced: {
      title: 'Beberapa kartu dengan masing-masing 20 kata',
      description: 'Untuk jumlah besar',
      timeDescription: 'Sekitar <bold>5 menit per kartu</bold>.',
      formatDescription:
        'Hanya <bold>beberapa kartu bersama-sama</bold> yang dapat mengembalikan dompet, misalnya dua dari tiga.',
      storageDescription:
        'Setiap kartu di tempat berbeda: satu saja tidak ada gunanya bagi pencuri.',
    },
    words12: {
      title: 'Satu kartu dengan 12 kata',
      description: 'Untuk dipakai dengan dompet lain',
      formatDescription: '<bold>12 kata</bold> yang dipahami hampir semua dompet.',
      storageDescription: 'Satu kartu di tempat yang aman.',
    },
    words24: {
      title: 'Satu kartu dengan 24 kata',
      description: 'Untuk dipakai dengan dompet lain',
      formatDescription: '<bold>24 kata</bold> yang dipahami hampir semua dompet.',
      storageDescription: 'Satu kartu di tempat yang aman.',
    },
  },
  walletCreationScreen: {
    title: 'Korvel sedang membuat dompet Anda',
    failure: {
      title: 'Tidak ada dompet baru',
      description: 'Korvel Anda tidak dapat membuatnya. Coba lagi.',
    },
  },
  walletCreatedSuccessScreen: { successLabel: 'Dompet Anda siap' },
  walletBackupRecapScreen: {
    step1: {
      callout: 'Ingat',
      title: 'Jika terjadi sesuatu pada perangkat Anda',
      step1: 'Korvel Anda hilang, dicuri, atau rusak.',
      step2: 'Anda mendapatkan yang baru.',
      step3: 'Anda memasukkan kata-kata dari kartu Anda di perangkat itu.',
      step4: 'Dompet dan koin Anda kembali.',
    },
    step2: {
      callout: 'Jangan pernah daring',
      title: 'Tanpa foto, file, atau pesan: kata-kata itu hanya ada di kartu Anda',
    },
    step3: {
      callout: 'Jangan pernah beri tahu',
      title:
        'Siapa pun yang meminta kata-kata Anda menginginkan koin Anda. Kami tidak pernah meminta',
    },
    step4: {
      callout: 'Tanggung jawab Anda',
      title: 'Tanpa cadangan, tidak ada yang dapat mengembalikan koin Anda, kami pun tidak',
      holdToConfirmButton: 'Tahan untuk mengonfirmasi',
    },
  },
  recoveryInstructionsScreen: {
    title: 'Pulihkan dompet Anda',
    subtitle: 'Cadangannya mengembalikan dompet beserta semua koinnya.',
    backup: 'Ambil cadangan Anda: 12, 18, 20, 24, atau 33 kata.',
    onDevice: 'Masukkan kata-kata di Korvel Anda. Korvel memberi tahu langkahnya.',
    nowhereElse: 'Jangan pernah mengetiknya di ponsel atau komputer, siapa pun yang meminta.',
    startButton: 'Mulai di perangkat',
  },
  walletRecoveryRecapScreen: {
    step1: {
      callout: 'Ingat',
      title: 'Cadangan tetap menjadi kunci koin Anda: kembalikan ke tempat amannya',
    },
    step2: {
      callout: 'Jangan pernah beri tahu',
      title:
        'Siapa pun yang meminta kata-kata Anda menginginkan koin Anda. Kami tidak pernah meminta',
    },
  },
  createPinScreen: {
    title: 'Lindungi Korvel Anda dengan PIN',
    subtitle: 'Tanpa PIN, siapa pun yang menemukan perangkat dapat memakainya.',
    setButton: 'Pilih PIN di perangkat',
    skipButton: 'Jangan sekarang',
    failure: {
      title: 'Belum ada PIN',
      description: 'Keduanya tidak sama, atau perangkat tidak menerimanya. Coba lagi.',
    },
  },
  congratulationsScreen: {
    title: 'Semua selesai',
    subtitle: '{deviceName} menjaga koin Anda mulai sekarang.',
    continueButton: 'Lihat dompet saya',
  },
  backupFailedModal: {
    title: 'Cadangan dompet Anda tidak lengkap',
    subtitle:
      'Perangkat terputus saat menampilkan kata-kata, dan kata-kata itu hanya ditampilkan satu kali.',
    reasons: {
      words: 'Buang kata-kata yang sudah Anda catat.',
      coins: 'Jangan taruh koin di dompet ini. Jika ada isinya, kirim dahulu ke tempat lain.',
      again: 'Hapus isi perangkat, lalu mulai lagi dengan dompet baru.',
    },
    wipeButton: 'Hapus dan mulai lagi',
    laterButton: 'Jangan sekarang',
  },
  backupNotSetSheet: {
    title: 'Dompet Anda belum punya cadangan',
    subtitle: 'Jika Korvel Anda hilang atau rusak, koin Anda ikut hilang.',
    backUpButton: 'Buat cadangan sekarang',
    laterButton: 'Jangan sekarang',
    done: 'Dompet Anda sekarang punya cadangan',
  },
} satisfies Translated<typeof english>;
