namespace orvel.game;

/// <content>What the board asks of the level during a move.</content>
public sealed partial class LevelController
{
    private readonly HashSet<TargetModel> _metTargets = [];

    /// <summary>Coins won with this level; they grow during the bonus phase.</summary>
    public int CoinReward { get; private set; }

    /// <summary>A level that is played for practice, once more or before its turn, brings none.</summary>
    public bool PaysCoins => Game is not { User: not null, CurrLevelStatus.type: LevelGroupType.Other };

    public float ShowCombAnim(string name)
    {
        if (_comboAnim == null || board is not { gridCamera.viewport: { } window }) return 0;
        _comboAnim.Object.LocalPosition = _comboAnim.Object.LocalPosition with { X = window.centerX, Y = window.centerY };
        var time = _comboAnim.ShowEffect(name);
        DelayJammingTime(time);
        return time;
    }

    public void ShowCashReward(int baseGold)
    {
        if (!PaysCoins) return;
        CoinReward = baseGold;
        topBar?.ShowCashReward(baseGold);
    }

    public void AddCash(int cash)
    {
        CoinReward += cash;
        topBar?.AddCash(cash);
    }

    public void AddScore(int score) => topBar?.AddScore(score);

    public void OnCollectElementForCarEvent(ElementModel element, float delayTime)
    {
        if (element is not { IsJellyOrMarkedJelly: true, color: ElementColor.Red }) return;
        ActivityManager.Instance.OnRedPieceCollected(this, element, delayTime);
    }

    /// <summary>
    /// Tells the generators of targets that are met. Where a top bar shows the level, it does so when the last piece lands.
    /// </summary>
    private void AnnounceMetTargets()
    {
        foreach (var target in level.targets)
        {
            if (target.isComplete && _metTargets.Add(target))
                ModelBinder.OnPropChanged(nameof(ModelPropKey.LevelTargetSatisfied), target);
        }
    }
}
