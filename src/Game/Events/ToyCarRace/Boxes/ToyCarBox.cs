namespace orvel.game;

/// <summary>A box of the toy-car race at home. Without a running race it closes at once.</summary>
public abstract class ToyCarBox() : ActivityBox(ActivityType.ToyCarEvent)
{
    /// <summary>None where there is no race to show.</summary>
    protected ToyCarRacingActivityUserModel? Race { get; private set; }

    protected virtual void Fill(ToyCarRacingActivityUserModel race)
    {
    }

    protected sealed override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        Race = ToyCarRacingActivityController.Current?.GetUserModel() is { isClosed: false } race ? race : null;
        if (Race == null) CloseAtOnce();
        else Fill(Race);
    }
}
