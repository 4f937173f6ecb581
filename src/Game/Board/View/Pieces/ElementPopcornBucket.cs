/*
 * The countdown of the model decides how full the bucket looks. Each change plays a growth and
 * each trigger an eruption, and both refresh the view only after their animation has had its time.
 */
namespace orvel.game;

/// <summary>A bucket of popcorn. It fills with every hit, and then erupts.</summary>
public sealed class ElementPopcornBucket : Element
{
    internal override ElementLook Look => new("Level/Elements/PopcornBucket", TapSound: "Purple_Box_Tap_On_Ver_1_Nrm");

    /// <summary>Marks its way back to rest.</summary>
    public const int ActionStillLater = 1023;

    private const float GrowTime = 0.9f;
    private const float EruptionTime = 0.87f;

    public override void PlayHitSound(SoundManager sounds, ElementModel piece) => sounds.PopcornBucketGrowUp();

    public override void ShowStillAnim()
    {
        var isFull = element!.triggerCD <= 0;
        // Only the full bucket loops its still animation.
        ShowAnim(isFull ? "still_3" : "still", isFull);
    }

    public override void ShowClickAnim() => ShowAnim("click");

    public override void OnTriggerCDChange()
    {
        if (element is { triggerCD: >= 0 and var countdown })
        {
            // The refresh of an earlier growth is cancelled, or it would come in the middle of
            // this one.
            Object.StopAction(ActionStillLater);
            // A countdown of 2 plays broken_0_1, 1 plays broken_1_2 and 0 plays broken_2_3.
            ShowAnim($"broken_{2 - countdown}_{3 - countdown}");
            Object.RunAction(
                new KKSequence(new KDelayTime(GrowTime), new VaxoCallFunc(UpdateView)) { Tag = ActionStillLater });
        }

        base.OnTriggerCDChange();
    }

    public override void ShowTriggerAnim()
    {
        SoundManager.Instance?.PopcornBucketEruption();
        // A growth that has just begun would otherwise refresh the view during the eruption.
        Object.StopAction(ActionStillLater);
        ShowAnim("broken_3_0");
        Object.RunActions(new KDelayTime(EruptionTime), new VaxoCallFunc(UpdateView));
    }

    protected override string SkinOf(ElementModel piece) => "PopcornBucket_" + (3 - Math.Clamp(piece.triggerCD, 0, 3));
}
