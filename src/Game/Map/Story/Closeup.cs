namespace orvel.game;

/// <summary>A dialogue: two portraits, and a bubble in which the line is typed. A click brings the next line.</summary>
public sealed class Closeup : Component, IEscape
{
    private const string UsualPartner = "C3";

    private string[] _cachedIds = ["", ""];
    private CloseupItem? _item;

    /// <summary>The side that speaks, which is also the place in the line of whoever stands left; -1 while nothing is shown.</summary>
    private int _speakerSide = -1;

    private bool _block = true;
    private bool _isHiding;
    private bool _needHold;
    private Cutscene? _closeUpCutscene;

    /// <summary>Raised when a conversation ends.</summary>
    public event Action? Hided;

    public static Closeup? Current => SingleObject.Get<Closeup>();

    public required SceneObject content { get; init; }

    /// <summary>Left and right.</summary>
    public required CloseupSide[] sides { get; init; }

    /// <param name="id">The first line.</param>
    /// <param name="needHold">True leaves the last line standing until the next conversation.</param>
    public void ShowById(string id, bool needHold)
    {
        _needHold = needHold;
        ShowById(id);
    }

    public void ShowById(string id)
    {
        var (last, lastSide) = _isHiding ? (null, -1) : (_item, _speakerSide);
        HideFinished();
        if (CloseupConfig.Current.GetItem(id) is not { } item)
        {
            GameDebug.LogError($"[Closeup] There is no line \"{id}\".");
            Hided?.Invoke();
            return;
        }

        (_item, _block, _isHiding) = (item, true, false);
        var side = _speakerSide = LeftPlaceIn(item);
        content.SetActive(true);
        var delay = 0f;
        for (var i = 0; i < 2; i++)
        {
            var (place, lastPlace) = ((side + i) % 2, last == null ? -1 : (lastSide + i) % 2);
            string Filled(string? who) => who is { Length: > 0 } ? who : i == 0 ? MapCharactorObject.Heroine : UsualPartner;
            sides[i].Reset(Filled(_cachedIds[i] = item.objectId[place]), Filled(last?.objectId[lastPlace]));
            var seconds = sides[i].ShowPortrait(item.SkinName(place), place, last?.SkinName(lastPlace) ?? "", lastPlace);
            if (i == side) delay = seconds;
        }

        if (last != null) delay = lastSide == side && last.objectId[side] == item.objectId[side] ? -1 : sides[lastSide].HideDialog();
        sides[side].Say(delay, NameOf(item.objectId[0]), LangConfig.Current.GetLangByKey(SceneScript.TextKey + id), () => _block = false);
        _closeUpCutscene = CutsceneManager.Current?.Play(item.cutsceneName, CutsceneStartType.Feedback, true);
    }

    /// <summary>Ends the line.</summary>
    public void Hide(bool playNext)
    {
        if (_item == null || _isHiding) return;
        _block = true;
        _closeUpCutscene.OrNull()?.Skip();
        if (playNext && _item.nextId.Length > 0)
        {
            ShowById(_item.nextId);
            return;
        }

        if (!_needHold)
        {
            _isHiding = true;
            sides[_speakerSide].HideDialog();
            After(sides.Max(side => side.HidePortrait()), HideFinished);
        }

        Hided?.Invoke();
    }

    /// <summary>Lets a line go that was left standing.</summary>
    public void Release()
    {
        if (!_needHold) return;
        _needHold = false;
        Hide(false);
    }

    public void OnClick()
    {
        if (!_block) Hide(true);
    }

    public bool CanEscape()
    {
        if (_item == null || TutorManager.isTutorAct) return false;
        OnClick();
        return true;
    }

    /// <summary>Forgets who stood where.</summary>
    public void ClearCacheCharactorIds() => _cachedIds = ["", ""];

    protected override void OnCreated()
    {
        ClearCacheCharactorIds();
        content.SetActive(false);
    }

    private static string NameOf(string who) =>
        who == CloseupItem.Ghost ? LangConfig.Current.GetLangByKey("objName.default.C-66")
        : LangConfig.Current.HasLangByKey("cu.objName." + who) ? LangConfig.Current.GetLangByKey("cu.objName." + who)
        : GameManager.Instance.User!.GetObjectName(who);

    /// <summary>The heroine stands left; others stay where they stood; else the speaker does.</summary>
    private int LeftPlaceIn(CloseupItem item) =>
        item.HasCharactor(MapCharactorObject.Heroine) is >= 0 and var heroine ? heroine
        : item.HasCharactor(_cachedIds[0]) is >= 0 and var left ? left
        : item.HasCharactor(_cachedIds[1]) is >= 0 and var right ? 1 - right
        : 0;

    private void HideFinished()
    {
        StopRoutines();
        content.SetActive(false);
        (_item, _speakerSide) = (null, -1);
    }
}
