/*
 * Holds one tutorial step as plain editable values and turns it from JSON into an object and back
 * into a dictionary. The constructor with a row reads each key strictly, the empty one leaves the
 * defaults, and GetConfigDict writes the values out under the same keys. Keys come from nameof, so
 * the property names are the table's format: renaming one, even to mend its spelling, changes what
 * is read and written. ListToArray also serves RecordedMovePlayer for its lists of cells.
 */
namespace orvel.game;

/// <summary>A tutorial step as the level editor holds it. The head of content/tables/tutoConf.json explains the keys.</summary>
public sealed class TutorConfig
{
    public TutorConfig()
    {
    }

    /// <summary>Throws where the step lacks a key.</summary>
    public TutorConfig(CustomJSONObject step, string name)
    {
        tutorName = name;
        id = step[nameof(id)]!.i;
        actLv = step[nameof(actLv)]!.i;
        actScene = step[nameof(actScene)]!.s;
        tutoIndex = step[nameof(tutoIndex)]!.i;
        nextIndex = step[nameof(nextIndex)]!.i;
        actNext = step[nameof(actNext)]!.i;
        delayActive = step[nameof(delayActive)]!.i;
        isBlock = step[nameof(isBlock)]!.i;
        trigger = step[nameof(trigger)]!.i;
        tiggermove = step[nameof(tiggermove)]!.i;
        resetIndex = step[nameof(resetIndex)]!.i;
        isMask = step[nameof(isMask)]!.i;
        touchDelay = step[nameof(touchDelay)]!.i;
        tutoType = step[nameof(tutoType)]!.i;
        delayShow = step[nameof(delayShow)]!.i;
        hightCells = ListToArray(step[nameof(hightCells)]!);
        ctrlCells = ListToArray(step[nameof(ctrlCells)]!);
        // An empty list, or one whose first entry is null, gives "". Of several names the rest are
        // not kept.
        gameObjNames = step[nameof(gameObjNames)]!.list is [{ } first, ..] ? first.s : "";
        introPos = step[nameof(introPos)]!.i;
        introOffest = step[nameof(introOffest)]!.i;
        showContinue = step[nameof(showContinue)]!.i;
        continuePos = step[nameof(continuePos)]!.i;
        arrowDir = step[nameof(arrowDir)]!.i;
        showCenterBox = step[nameof(showCenterBox)]!.i;
        title = step[nameof(title)]!.s;
        desc = step[nameof(desc)]!.s;
        img = step[nameof(img)]!.s;
        npc = step[nameof(npc)]!.i;
        npcPos = step[nameof(npcPos)]!.i;
        showContinuebtn = step[nameof(showContinuebtn)]!.i;
        isShowOnce = step[nameof(isShowOnce)]!.i;
        useProp = step[nameof(useProp)]!.i;
    }

    /// <summary>Its name in the table.</summary>
    public string tutorName { get; set; } = "null";

    public int id { get; set; }

    /// <summary>The level, counted from 0.</summary>
    public int actLv { get; set; }

    /// <summary>The screen whose objects it points at: "level" or "start".</summary>
    public string actScene { get; set; } = "";

    /// <summary>
    /// TutorSteps files steps under this number and keeps the first of two that share it.
    /// </summary>
    public int tutoIndex { get; set; }

    /// <summary>
    /// TutorStep takes the run as ended where this falls into another hundred than tutoIndex: after
    /// 105, 106 goes on and 200 ends it.
    /// </summary>
    public int nextIndex { get; set; }

    /// <summary>Above 0, the next step follows at once.</summary>
    public int actNext { get; set; } = -1;

    public int delayActive { get; set; }

    public int isBlock { get; set; }

    /// <summary>
    /// Where this equals TutorManager.TRIGGER_TURN_END, TutorStep.IsDue waits for exactly
    /// tiggermove moves; with another value the step is due before the first move.
    /// </summary>
    public int trigger { get; set; } = 1;

    /// <summary>
    /// Above 0 it also makes TutorStep.FindSwap refuse a swap of the Normal type, since the step
    /// then speaks of a special piece.
    /// </summary>
    public int tiggermove { get; set; }

    public int resetIndex { get; set; }

    public int isMask { get; set; } = 1;

    /// <summary>
    /// TutorStep reads it as seconds. Below 0 a tap does not count, and TutorLayer shows the
    /// continue text only above 0.
    /// </summary>
    public int touchDelay { get; set; } = -1;

    public int tutoType { get; set; }

    public int delayShow { get; set; }

    /// <summary>X is the row, Y the column.</summary>
    public List<Vector2>? hightCells { get; set; }

    /// <summary>
    /// With exactly two cells they are the swap to make, and the hand moves from the first to the
    /// second. Null only where nothing has set it; a row with an empty list gives an empty list.
    /// </summary>
    public List<Vector2>? ctrlCells { get; set; }

    /// <summary>Only the first name of the step's list.</summary>
    public string gameObjNames { get; set; } = "";

    /// <summary>
    /// Anything but 0 counts as a panel when TutorStep.CanBeDone asks whether the step can be
    /// ended.
    /// </summary>
    public int introPos { get; set; }

    public int introOffest { get; set; } = -1;

    public int showContinue { get; set; }

    public int continuePos { get; set; }

    public int arrowDir { get; set; }

    public int showCenterBox { get; set; }

    public string title { get; set; } = "";

    public string desc { get; set; } = "";

    public string img { get; set; } = "";

    public int npc { get; set; } = 2;

    public int npcPos { get; set; } = 2;

    public int showContinuebtn { get; set; }

    public int isShowOnce { get; set; } = 1;

    public int useProp { get; set; }

    /// <summary>
    /// Each entry must hold at least two numbers, row first: [2, 3] becomes X = 2, Y = 3. The node
    /// has to be a list, which RecordedMovePlayer checks before it calls.
    /// </summary>
    public static List<Vector2> ListToArray(CustomJSONObject list) =>
        [.. list.list!.Select(pair => new Vector2(pair![0]!.i, pair[1]!.i))];

    /// <summary>Every key with its value; a list of cells only where there is one.</summary>
    public Dictionary<string, object> GetConfigDict()
    {
        // Values may be null at this stage, so that unset cell lists can be entered like the rest
        // and sorted out below. tutorName is left out, being the step's name and not one of its
        // keys.
        Dictionary<string, object?> all = new()
        {
            [nameof(id)] = id,
            [nameof(actLv)] = actLv,
            [nameof(actScene)] = actScene,
            [nameof(tutoIndex)] = tutoIndex,
            [nameof(nextIndex)] = nextIndex,
            [nameof(actNext)] = actNext,
            [nameof(delayActive)] = delayActive,
            [nameof(isBlock)] = isBlock,
            [nameof(trigger)] = trigger,
            [nameof(tiggermove)] = tiggermove,
            [nameof(resetIndex)] = resetIndex,
            [nameof(isMask)] = isMask,
            [nameof(touchDelay)] = touchDelay,
            [nameof(tutoType)] = tutoType,
            [nameof(delayShow)] = delayShow,
            [nameof(hightCells)] = Pairs(hightCells),
            [nameof(ctrlCells)] = Pairs(ctrlCells),
            [nameof(gameObjNames)] = new List<string> { gameObjNames },
            [nameof(introPos)] = introPos,
            [nameof(introOffest)] = introOffest,
            [nameof(showContinue)] = showContinue,
            [nameof(continuePos)] = continuePos,
            [nameof(arrowDir)] = arrowDir,
            [nameof(showCenterBox)] = showCenterBox,
            [nameof(title)] = title,
            [nameof(desc)] = desc,
            [nameof(img)] = img,
            [nameof(npc)] = npc,
            [nameof(npcPos)] = npcPos,
            [nameof(showContinuebtn)] = showContinuebtn,
            [nameof(isShowOnce)] = isShowOnce,
            [nameof(useProp)] = useProp,
        };
        // Drops the cell lists that are null; an empty list stays as an empty list.
        return all.Where(entry => entry.Value != null).ToDictionary(entry => entry.Key, entry => entry.Value!);
    }

    /// <summary>
    /// Keeps the order that ListToArray reads: X = 2, Y = 3 becomes [2, 3].
    /// </summary>
    private static List<List<float>>? Pairs(List<Vector2>? cells) => cells?.ConvertAll<List<float>>(cell => [cell.X, cell.Y]);
}
