namespace orvel.game;

/// <summary>What the title has to say when the files with all other texts can't be read.</summary>
public static class StartProblemTexts
{
    public static Dictionary<string, Dictionary<string, string>> All => new()
    {
        ["common.startFailed"] = new()
        {
            ["en"] = "The game can’t find some of its files. Please install it again.",
            ["fr"] = "Il manque des fichiers au jeu. Veuillez le réinstaller.",
            ["es"] = "Faltan archivos del juego. Vuelve a instalarlo, por favor.",
            ["ja"] = "ゲームのファイルが見つかりません。もう一度インストールしてください。",
            ["ko"] = "게임 파일을 찾을 수 없습니다. 다시 설치해 주세요.",
            ["pt"] = "Faltam arquivos do jogo. Instale-o novamente, por favor.",
            ["ru"] = "Не хватает файлов игры. Пожалуйста, установите её заново.",
            ["de"] = "Dem Spiel fehlen Dateien. Bitte installiere es neu.",
            ["it"] = "Mancano alcuni file del gioco. Reinstallalo, per favore.",
            ["zh"] = "找不到部分遊戲檔案，請重新安裝。",
            ["ar"] = "بعض ملفات اللعبة مفقودة. يُرجى تثبيتها من جديد.",
            ["tr"] = "Oyunun bazı dosyaları eksik. Lütfen yeniden yükle.",
            ["cn"] = "找不到部分游戏文件，请重新安装。",
        },
        ["common.retry"] = new()
        {
            ["en"] = "Try again",
            ["fr"] = "Réessayer",
            ["es"] = "Reintentar",
            ["ja"] = "もう一度",
            ["ko"] = "다시 시도",
            ["pt"] = "Tentar de novo",
            ["ru"] = "Ещё раз",
            ["de"] = "Nochmal",
            ["it"] = "Riprova",
            ["zh"] = "再試一次",
            ["ar"] = "حاول مجددًا",
            ["tr"] = "Tekrar dene",
            ["cn"] = "再试一次",
        },
        ["common.quit"] = new()
        {
            ["en"] = "Quit",
            ["fr"] = "Quitter",
            ["es"] = "Salir",
            ["ja"] = "終了",
            ["ko"] = "종료",
            ["pt"] = "Sair",
            ["ru"] = "Выйти",
            ["de"] = "Beenden",
            ["it"] = "Esci",
            ["zh"] = "離開",
            ["ar"] = "خروج",
            ["tr"] = "Çık",
            ["cn"] = "退出",
        },
    };
}
