namespace orvel.game;

/// <summary>The left or the right half of a dialogue: a portrait, the one before it, and a bubble.</summary>
public sealed class CloseupSide : Component
{
    private const double TypingStep = 0.02;
    private const int SignsAStep = 2;

    private SkeletonRenderer?[] _portraits = [null, null];
    private bool _isSaying;

    /// <summary>"l" or "r".</summary>
    public required string Letter { get; init; }

    /// <summary>Where the present portrait and the one before it stand.</summary>
    public required SceneObject[] Holders { get; init; }

    public required SkeletonRenderer dialogSpine { get; init; }

    public required SkeletonRenderer continueSpine { get; init; }

    public required Label nameText { get; init; }

    public required Label dialogText { get; init; }

    /// <summary>Puts everything away, and has these two portraits ready.</summary>
    public void Reset(string id, string lastId)
    {
        StopRoutines();
        Prepare(0, id);
        Prepare(1, lastId);
        ClearTexts();
        _isSaying = false;
        dialogSpine.Object.SetActive(false);
    }

    /// <summary>
    /// Brings the portrait from how it was in the last line to how it is in this. Returns the seconds of its first coming in.
    /// </summary>
    /// <param name="skin">Empty where nobody stands here.</param>
    /// <param name="place">0 speaks, 1 listens.</param>
    /// <param name="lastSkin">The same for the last line.</param>
    /// <param name="lastPlace">Below 0 where there was none.</param>
    public float ShowPortrait(string skin, int place, string lastSkin, int lastPlace)
    {
        if (skin.Length == 0 || Wear(0, skin) is not { } now) return 0;
        now.Play("still", true, 1);
        if (lastSkin is "" or CloseupItem.Unseen)
        {
            now.Play("s_show");
            if (place == 0) now.Queue("l_s");
            return now.Duration("s_show") + now.Duration("l_s");
        }

        var turn = place == 0 ? "l_s" : "s_l";
        if (skin == lastSkin)
        {
            now.Play(turn);
            if (place == lastPlace) now.Advance(now.Duration(turn));
            return 0;
        }

        var change = place == 0 ? "s_change_out" : "l_change_out";
        now.Play(place == lastPlace ? change : turn);
        Wear(1, lastSkin)?.Play(lastPlace == 0 ? "s_change_in" : "l_change_in");
        return 0;
    }

    /// <summary>Returns how long that takes.</summary>
    public float HidePortrait()
    {
        _portraits[1]?.Object.SetActive(false);
        _portraits[0]?.Play("hide");
        return _portraits[0]?.Duration("hide") ?? 0;
    }

    /// <summary>Returns how long that takes. A bubble that hasn't opened yet doesn't flash up.</summary>
    public float HideDialog()
    {
        StopRoutines();
        ClearTexts();
        dialogSpine.Object.SetActive(_isSaying);
        if (_isSaying) dialogSpine.Play("hide_" + Letter);
        _isSaying = false;
        return dialogSpine.Duration("hide_" + Letter);
    }

    /// <summary>Opens the bubble after a delay (below 0 where it is open already), and types the line into it.</summary>
    public void Say(float delay, string name, string text, Action typed) => StartRoutine(Saying(delay, name, text, typed));

    protected override void OnCopied() => _portraits = [null, null];

    private IEnumerator<Wait?> Saying(float delay, string name, string text, Action typed)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        var show = "show_" + Letter;
        _isSaying = true;
        dialogSpine.Object.SetActive(true);
        dialogSpine.Play(show);
        if (delay < 0) dialogSpine.Advance(dialogSpine.Duration(show));
        else yield return Wait.Seconds(dialogSpine.Duration(show));

        nameText.Text = name;
        _portraits[0]?.Play("talk", true, 2);
        for (var shown = SignsAStep; shown < text.Length; shown += SignsAStep)
        {
            // What is still to come is laid out unseen, so that no word jumps to another line. Arabic letters change with the
            // next one.
            var seen = shown;
            while (seen > 0 && Scripts.IsRightToLeft(text[seen - 1]) && Scripts.IsRightToLeft(text[seen])) seen--;
            dialogText.Text = $"{text[..seen]}<color=#00000000>{text[seen..]}</color>";
            yield return Wait.Seconds(TypingStep);
        }

        dialogText.Text = text;
        _portraits[0]?.ClearTrack(2);
        continueSpine.Object.SetActive(true);
        continueSpine.Play("show");
        continueSpine.Queue("idle", true);
        typed();
    }

    private void ClearTexts()
    {
        nameText.Text = dialogText.Text = "";
        continueSpine.Object.SetActive(false);
    }

    private void Prepare(int slot, string id)
    {
        if (_portraits[slot]?.Object.Name != id)
        {
            _portraits[slot]?.Object.DestroyNow();
            _portraits[slot] = AssetUtility.CreateCharacterSkeletonGraphic(id);
            _portraits[slot]?.Object.SetParent(Holders[slot], false);
        }

        _portraits[slot]?.ClearTracks();
        if (MapManager.Current?.GetMapCharactorObject(id) is { IsInBeachClothes: true }) _portraits[slot]?.Play("beach", true, 3);
        _portraits[slot]?.Object.SetActive(false);
    }

    private SkeletonRenderer? Wear(int slot, string skin)
    {
        _portraits[slot]?.Object.SetActive(true);
        _portraits[slot]?.Skin = skin;
        return _portraits[slot];
    }
}
