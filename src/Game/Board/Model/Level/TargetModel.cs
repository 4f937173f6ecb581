namespace orvel.game;

/// <summary>How far one target of a level is met.</summary>
public sealed class TargetModel(TargetConfig conf)
{
    public TargetModel() : this(new TargetConfig())
    {
    }

    public ItemType type => conf.type;

    public int subType => conf.subType;

    public ElementColor color => conf.color;

    public int numReq { get; private set; } = conf.num;

    public int numElim { get; private set; }

    /// <summary>Collected items whose flight to the top bar has ended.</summary>
    public int NumFlyArrived { get; set; }

    /// <summary>The number follows what is on the boards.</summary>
    public bool isDynamic => conf.num == 0;

    public bool isComplete => numElim >= numReq;

    public string resource => conf.GetResourceURL();

    public int GetRemainNum() => Math.Max(numReq - numElim, 0);

    /// <summary>A line for the log.</summary>
    public string GetRemain() => $"type:{type} Color:{color} Rest:{GetRemainNum()} Res:{resource}";

    public bool EqualItem(ItemType type, int subType, ElementColor color)
    {
        if (type != conf.type || subType != conf.subType) return false;
        if (type == ItemType.Collection || color == conf.color) return true;
        return type == ItemType.Element && ElementRules.Of((ElementType)subType).CountsInAnyColor;
    }

    /// <summary>Something was added to the boards or taken from them that a dynamic target asks for.</summary>
    public void AddNumReq(int num)
    {
        if (!isDynamic) return;
        numReq += num;
        LevelModel.Publish(nameof(ModelPropKey.LevelTargets), new TargetModelChangeInfo(this, num, false));
    }

    /// <summary>Most items are shown once they arrive at the top bar; the others at once.</summary>
    public void AddNumElim(int num)
    {
        numElim += num;
        if (UpdateTargetsInstantly())
        {
            LevelModel.Publish(nameof(ModelPropKey.LevelTargets), new TargetModelChangeInfo(this, -num, false));
        }
    }

    public bool UpdateTargetsInstantly() => type == ItemType.Element && subType == (int)ElementType.CottonCandy;

    public void SetCheatWin() => numElim = numReq;
}
