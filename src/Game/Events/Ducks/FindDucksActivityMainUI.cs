/*
 * Shows the pond with as many ducklings as the player has towards the next award, and a speech
 * bubble beside them. OnShowEffectStart sets everything from the user model at each showing, so
 * later finds do not change an open box. Afterwards only the bubbles change: ShowHelpInfo and
 * ShowIntro exchange them through Swap, with _curIntroBubble as the one to return to.
 */
namespace orvel.game;

/// <summary>The pond: the mother duck, the ducklings that are back, and what five of them bring.</summary>
[Box(DuckTemplates.MainBox, PopupPanelType.FindDucksActivityMainUI)]
public sealed class FindDucksActivityMainUI() : ActivityBox(ActivityType.DailyEvent_Ducks)
{
    private const float BubbleSeconds = 0.3f;

    private SceneObject _curIntroBubble = null!;
    /// <summary>
    /// True while two bubbles change places; Swap ignores further calls until then.
    /// </summary>
    private bool _hasCurve;

    public SkeletonRenderer mother { get; set; } = null!;
    public SkeletonRenderer[] babies { get; set; } = [];

    /// <summary>Their empty places.</summary>
    public SceneObject[] babyShadows { get; set; } = [];

    public SceneObject introBubble { get; set; } = null!;
    public SceneObject fullBubble { get; set; } = null!;
    public SceneObject helpBubble { get; set; } = null!;
    public Label unlimitEnergyTimeLabel { get; set; } = null!;

    public void PlayLevel() => PlayLevel(ShowStartBoxReason.fromFindDucksActivity);

    public void ShowHelpInfo() => Swap(_curIntroBubble, helpBubble);

    public void ShowIntro() => Swap(helpBubble, _curIntroBubble);

    protected override void BoxOverlayClick() => ShowIntro();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        var state = FindDucksActivityController.Current?.GetUserModel();
        foreach (var (i, baby) in babies.Index())
        {
            // With a progress of 3, ducklings 0 to 2 are shown and places 3 and 4 stay empty.
            // Without a user model the comparison is false, so all places are empty.
            var isBack = i < state?.Progress;
            baby.Object.SetActive(isBack);
            babyShadows[i].SetActive(!isBack);
            if (!isBack) continue;
            // A random starting time keeps the ducklings from moving in step.
            baby.Play("still").Time = World.Chance.Float(0, 2);
            baby.Queue("still", true);
        }

        mother.Play("in");
        mother.Queue("still", true);
        unlimitEnergyTimeLabel.Text = FindDucksActivityController.ENEGY_AWARD_ITEM.numToString();
        var place = FindDucksActivityController.HidesOnTheIsland ? ".island" : "";
        foreach (var bubble in (SceneObject[])[introBubble, helpBubble])
            bubble.GetComponentInChildren<UITextLanguage>(true)!.langKeyTail = place;
        // On a full day the full bubble takes the intro's place, also when the player returns from
        // the help.
        _curIntroBubble = state?.IsDayFull == true ? fullBubble : introBubble;
        foreach (var bubble in (SceneObject[])[introBubble, fullBubble, helpBubble]) bubble.SetActive(bubble == _curIntroBubble);
        _hasCurve = false;
    }

    protected override void OnUpdate(float delta)
    {
        // Closes the box once the controller is gone, but not in the middle of a show or hide
        // effect.
        if (FindDucksActivityController.Current == null && !IsShowingOrHiding()) Hide();
    }

    private void Swap(SceneObject from, SceneObject to)
    {
        if (_hasCurve || to.ActiveSelf) return;
        _hasCurve = true;
        from.RunCurve("ChatBubble_Scale_Out", BubbleSeconds, arrived: () =>
        {
            from.SetActive(false);
            // OnShowEffectStart shows a bubble without a curve, so the scale must be put back
            // here.
            from.LocalScale = Vector3.One;
            to.SetActive(true);
            to.RunCurve("ChatBubble_Scale", BubbleSeconds, arrived: () => _hasCurve = false);
        });
    }
}
