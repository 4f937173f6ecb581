namespace orvel.game;

/// <summary>The three castles side by side: still to come, being built, or finished with its prize.</summary>
[Box(Path, PopupPanelType.BeachActivityStatusUI)]
public sealed class BeachActivityStatusUI() : ActivityBox(BeachPartyEvent.Kind)
{
    public const string Path = BeachPartyEvent.Folder + "BeachParty_StatusBox";

    public required Column[] columns { get; init; }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        if (BeachPartyEvent.State is not { } state) return;
        var config = BeachActivityConfig.Current;
        foreach (var (period, column) in columns.Index())
        {
            var isDone = period < columns.Length - 1 ? state.period > period : state.isCompleted;
            column.Waiting.SetActive(!isDone);
            column.Done.SetActive(isDone);
            column.Progress.Object.SetActive(state.period == period);
            column.Progress.MaxValue = config.GetLevels(period).Count;
            column.Progress.SetValueImmedia(state.winCount);
            column.Progress.SetNoticeText($"{state.winCount}/{column.Progress.MaxValue}");
            var prize = state.StyleOf(period) is { } style ? AssetUtility.CreateSystemItem(style.type, style.subType) : null;
            MapArt.ShowSoon(this, column.SkinShadow, prize);
            MapArt.ShowSoon(this, column.Skin, prize);
        }
    }

    protected override void OnUpdate(float delta)
    {
        if (BeachPartyEvent.State == null && !IsShowingOrHiding()) Hide();
    }

    /// <summary>What is shown of one period.</summary>
    public sealed class Column : Component
    {
        /// <summary>The closed gift, and the style half buried in sand.</summary>
        public required SceneObject Waiting { get; init; }

        /// <summary>The castle and the style itself.</summary>
        public required SceneObject Done { get; init; }

        public required ProgressBar Progress { get; init; }

        public required Image SkinShadow { get; init; }

        public required Image Skin { get; init; }
    }
}
