/*
 * Holds the messages about a failed start, and the captions for trying again and quitting, in
 * thirteen languages inside the code, so they can be shown when no text file can be read. A
 * message is found in two steps: All gives the languages of a key, and the language code gives the
 * words. TitleTemplate hangs the whole table on each label of its question, and PermissionPanel
 * borrows the caption for quitting. A new message therefore reaches the title's question by being
 * added to All, with no change there.
 */
namespace orvel.game;

/// <summary>
/// What stands in the way of a start: the title says it when the files with all other texts can't be read, and a box of the
/// system where there is no window yet.
/// </summary>
public static class StartProblemTexts
{
    /// <summary>
    /// The key of the message about missing files. It shares the prefix "common." with the two
    /// captions "common.retry" and "common.quit", which have no constant and are written out in
    /// All. PermissionPanel spells "common.quit" out as well, so a renamed caption has to be
    /// changed in both places.
    /// </summary>
    public const string StartFailed = "common.startFailed";
    /// <summary>
    /// The key for a second start while the game is still open. Its message is complete in itself
    /// and asks the player to close the running game first.
    /// </summary>
    public const string RunsAlready = "start.runsAlready";
    /// <summary>
    /// The key for a system without OpenGL. The message has two lines in every language, the cause
    /// and then the usual remedy, parted by a line break inside the string, so whatever shows it
    /// needs room for both.
    /// </summary>
    public const string CannotDraw = "start.cannotDraw";
    /// <summary>
    /// The key for a system that is too old or a game that lacks a part; one message covers both
    /// causes. It points to "Read me first" under that English name in all thirteen languages, so a
    /// document of another name would need a change in each of them.
    /// </summary>
    public const string CannotLoad = "start.cannotLoad";
    /// <summary>
    /// The key for a folder that can't be written to. The words speak of "this folder" but don't
    /// contain it, so the caller has to add the path. Eleven of the texts end in a colon that leads
    /// to it, while the Japanese and the Korean one end in a full stop.
    /// </summary>
    public const string CannotSave = "start.cannotSave";

    /// <summary>
    /// A property and not a field: each read builds all seven entries anew. A caller may change
    /// what it gets without touching the next reader, but should keep the result if it needs
    /// several entries. There is no fallback in here, so an unknown key or language throws when
    /// indexed. A key written twice would not fail: the later entry silently replaces the earlier
    /// one. Mind the two Chinese codes: "zh" holds traditional characters and "cn" simplified ones.
    /// </summary>
    public static Dictionary<string, Dictionary<string, string>> All => new()
    {
        [StartFailed] = new()
        {
            ["en"] = "The game can’t find some of its files. Please install it again.",
            ["fr"] = "Il manque des fichiers au jeu. Réinstalle-le, s’il te plaît.",
            ["es"] = "Faltan archivos del juego. Vuelve a instalarlo, por favor.",
            ["ja"] = "ゲームのファイルが見つかりません。もう一度インストールしてください。",
            ["ko"] = "게임 파일을 찾을 수 없어요. 다시 설치해 주세요.",
            ["pt"] = "Faltam arquivos do jogo. Instale-o novamente, por favor.",
            ["ru"] = "Не хватает файлов игры. Установи её, пожалуйста, заново.",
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
        [RunsAlready] = new()
        {
            ["en"] = "The game is running already. Please close it first.",
            ["fr"] = "Le jeu est déjà ouvert. Ferme-le d’abord.",
            ["es"] = "El juego ya está abierto. Ciérralo primero.",
            ["ja"] = "ゲームはもう起動しています。先に終了してください。",
            ["ko"] = "게임이 이미 실행 중이에요. 먼저 종료해 주세요.",
            ["pt"] = "O jogo já está aberto. Feche-o primeiro.",
            ["ru"] = "Игра уже запущена. Сначала закрой её.",
            ["de"] = "Das Spiel läuft schon. Bitte schließ es zuerst.",
            ["it"] = "Il gioco è già aperto. Prima chiudilo.",
            ["zh"] = "遊戲已經在執行，請先將它關閉。",
            ["ar"] = "اللعبة مفتوحة بالفعل. أغلقها أولًا.",
            ["tr"] = "Oyun zaten açık. Önce onu kapat.",
            ["cn"] = "游戏已经在运行，请先将它关闭。",
        },
        [CannotDraw] = new()
        {
            ["en"] = "The game can’t draw anything here: OpenGL is missing.\nA new driver for the graphics card usually helps.",
            ["fr"] = "Le jeu ne peut rien afficher ici : il manque OpenGL.\nUn nouveau pilote de carte graphique suffit souvent.",
            ["es"] = "El juego no puede mostrar nada: falta OpenGL.\nSuele ayudar un controlador nuevo para la tarjeta gráfica.",
            ["ja"] = "OpenGL がないため、ゲームを表示できません。\nグラフィックドライバーを新しくすると、たいてい直ります。",
            ["ko"] = "OpenGL이 없어서 게임을 표시할 수 없어요.\n그래픽 드라이버를 새로 설치하면 대부분 해결돼요.",
            ["pt"] = "O jogo não consegue mostrar nada: falta o OpenGL.\nUm driver novo para a placa de vídeo costuma resolver.",
            ["ru"] = "Игра не может ничего показать: нет OpenGL.\nОбычно помогает новый драйвер видеокарты.",
            ["de"] = "Das Spiel kann hier nichts zeigen: OpenGL fehlt.\nMeist hilft ein neuer Treiber für die Grafikkarte.",
            ["it"] = "Il gioco non può mostrare nulla: manca OpenGL.\nDi solito basta un nuovo driver per la scheda grafica.",
            ["zh"] = "缺少 OpenGL，遊戲無法顯示畫面。\n更新顯示卡驅動程式通常就能解決。",
            ["ar"] = "لا يمكن عرض اللعبة هنا لأن OpenGL غير موجود.\nيكفي عادةً تثبيت برنامج تشغيل جديد لبطاقة الرسومات.",
            ["tr"] = "OpenGL olmadığı için oyun görüntülenemiyor.\nYeni bir ekran kartı sürücüsü çoğu zaman yeter.",
            ["cn"] = "缺少 OpenGL，游戏无法显示画面。\n更新显卡驱动程序通常就能解决。",
        },
        [CannotLoad] = new()
        {
            ["en"] = "This system is too old for the game, or a part of the game is missing.\n"
                + "“Read me first” says what it needs.",
            ["fr"] = "Ce système est trop ancien pour le jeu, ou une partie du jeu manque.\n"
                + "« Read me first » dit ce qu’il faut.",
            ["es"] = "Este sistema es demasiado antiguo para el juego, o al juego le falta algo.\n"
                + "«Read me first» dice qué necesita.",
            ["ja"] = "システムが古すぎるか、ゲームの一部がありません。\n"
                + "使えるシステムは「Read me first」に書いてあります。",
            ["ko"] = "시스템이 너무 오래되었거나 게임의 일부가 없어요.\n"
                + "사용할 수 있는 시스템은 “Read me first”에 적혀 있어요.",
            ["pt"] = "Este sistema é antigo demais para o jogo, ou falta uma parte do jogo.\n"
                + "“Read me first” diz quais servem.",
            ["ru"] = "Эта система слишком старая для игры, или не хватает части игры.\n"
                + "В «Read me first» написано, какие подходят.",
            ["de"] = "Dieses System ist zu alt für das Spiel, oder ein Teil des Spiels fehlt.\n"
                + "„Read me first“ sagt, was es braucht.",
            ["it"] = "Questo sistema è troppo vecchio per il gioco, o manca una parte del gioco.\n"
                + "«Read me first» dice cosa serve.",
            ["zh"] = "這個系統太舊，無法執行遊戲，或是遊戲缺少了一部分。\n"
                + "「Read me first」列出了可用的系統。",
            ["ar"] = "هذا النظام أقدم من أن يشغّل اللعبة، أو أن جزءًا منها مفقود.\n"
                + "يذكر «Read me first» الأنظمة المناسبة.",
            ["tr"] = "Bu sistem oyun için çok eski ya da oyunun bir parçası eksik.\n"
                + "“Read me first” hangilerinin yettiğini söyler.",
            ["cn"] = "这个系统太旧，无法运行游戏，或者游戏缺少了一部分。\n"
                + "“Read me first”列出了可用的系统。",
        },
        [CannotSave] = new()
        {
            ["en"] = "The game can’t keep your progress in this folder:",
            ["fr"] = "Le jeu ne peut pas enregistrer ta progression dans ce dossier :",
            ["es"] = "El juego no puede guardar tu progreso en esta carpeta:",
            ["ja"] = "このフォルダーには進行状況を保存できません。",
            ["ko"] = "이 폴더에는 진행 상황을 저장할 수 없어요.",
            ["pt"] = "O jogo não consegue salvar seu progresso nesta pasta:",
            ["ru"] = "Игра не может сохранять твои успехи в этой папке:",
            ["de"] = "Das Spiel kann deinen Fortschritt in diesem Ordner nicht speichern:",
            ["it"] = "Il gioco non può salvare i tuoi progressi in questa cartella:",
            ["zh"] = "遊戲無法將進度儲存在這個資料夾：",
            ["ar"] = "لا يمكن للعبة حفظ تقدمك في هذا المجلد:",
            ["tr"] = "Oyun ilerlemeni bu klasöre kaydedemiyor:",
            ["cn"] = "游戏无法将进度保存在这个文件夹：",
        },
    };
}
