namespace orvel.game;

/// <summary>A row of the balloon race's list: the player, or a rival.</summary>
public sealed class RankListItemData
{
    private BalloonActivityUserModel.NPCModel? _npcModel;
    private int _selfBombCount;
    private long _selfLastGotBombTime;

    /// <summary>Its place in the list, from 0.</summary>
    public int index { get; set; }

    /// <summary>From 1. Equal totals share one.</summary>
    public int rank { get; set; }

    public bool isSelf => _npcModel == null;

    public int bombCount => _npcModel?.bombCount ?? _selfBombCount;

    /// <summary>How much of it a rival has gained since the player last saw the list.</summary>
    public int gain { get; private set; }

    public string name => _npcModel?.name ?? "";

    public long lastGotBombTime => _npcModel?.lastRefreshTime ?? _selfLastGotBombTime;

    public void SetSelfData(int bombCount, long lastGotBombTime)
    {
        _selfBombCount = bombCount;
        _selfLastGotBombTime = lastGotBombTime;
    }

    /// <param name="isShown">At the end only the totals count.</param>
    public void TakeGain(bool isShown) => gain = isShown && _npcModel != null ? _npcModel.TakeGain() : 0;

    public void SetNPCData(BalloonActivityUserModel.NPCModel npcModel) => _npcModel = npcModel;

    /// <summary>The player's row brings its own. A picture that we don't have leaves the avatar.</summary>
    public void SetHeadIconAndName(Image icon, Label nameText)
    {
        if (_npcModel is not { } npc) return;
        var portrait = npc.fbID.Length > 0
            ? AssetUtility.LoadAsset(ActivityController.FB_HEAD_PIC_PATH_TEMPLETE.Replace("{0}", npc.fbID), false)
            : null;
        icon.Sprite =
            portrait?.GetComponent<SpriteRenderer>()?.Sprite ?? AssetUtility.CreateIconImage("Avata" + npc.defaultHeadIconID);
        icon.Object.SetActive(true);
        nameText.Text = npc.name;
    }
}
