namespace orvel.game;

/// <summary>In the question whether to leave: where that costs no life, the heart is whole and the text says so.</summary>
public sealed class QuitPrice : Component
{
    public required Image Heart { get; init; }

    public required Label Text { get; init; }

    /// <summary>This way out gives the life back before the first move.</summary>
    public required bool MayTakeBack { get; init; }

    protected override void OnFirstFrame()
    {
        if (LevelController.Current is not { } play || (play.LeavingCostsLife && !(MayTakeBack && play.CanLeaveWithoutMove())))
        {
            return;
        }

        Heart.Sprite = AssetStore.Current.Sprite("shell/heart");
        var says = Text.GetComponent<UITextLanguage>()!;
        says.langKey = "level.quitIsFree";
        says.Refresh(false);
    }
}
