/*
 * Invites the player to the beach and promises the style that the present castle will bring.
 * Opening picks the prize and the wording from the party's state, OK hides the box and fires the
 * event that asks for the beach map, and the frame update closes the box once the party's time is
 * up.
 */
namespace orvel.game;

/// <summary>The invitation to the beach.</summary>
[Box(Path, PopupPanelType.BeachActivityMainUI, Art = ["events/beach"])]
public sealed class BeachActivityMainUI() : ActivityBox(BeachPartyEvent.Kind)
{
    public const string Path = BeachPartyEvent.Folder + "Beachparty_MainPanel";

    public required SkeletonRenderer[] decos { get; init; }

    public required StylePromise promise { get; init; }

    public void OnOkBtnClocked()
    {
        if (IsHiding()) return;
        Hide();
        EventManager.ExecuteEvent(BeachActivityController.ENTERY_ACTIVITY_MAP);
    }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        var style = BeachPartyEvent.State is { isCompleted: false } state ? state.StyleOf(state.period) : null;
        promise.Show(style);
        var text = mainContent.Find("Text")!.GetComponent<UITextLanguage>()!;
        // Coins in place of a style, or no prize at all, take the wording with the tail.
        text.langKeyTail = style is { type: SysteItemType.Skin } ? "" : ".all";
        foreach (var deco in decos)
        {
            deco.Play("in");
            deco.Queue("still");
        }
    }

    protected override void OnHideEffectStart()
    {
        base.OnHideEffectStart();
        foreach (var deco in decos) deco.Play("out");
    }

    protected override void OnUpdate(float delta)
    {
        // The pattern also fails on a missing state, so the box closes then too.
        if (BeachPartyEvent.State is not { timeLeft: > 0 } && !IsShowingOrHiding()) Hide();
    }
}
