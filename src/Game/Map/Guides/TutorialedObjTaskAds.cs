namespace orvel.game;

/// <summary>The task list's video is only shown by its tutorial: it can't be clicked meanwhile.</summary>
public sealed class TutorialedObjTaskAds : TutorialedObj
{
    public override void Begin()
    {
        base.Begin();
        GetComponent<CanvasGroup>()?.CatchesPointer = false;
    }

    public override void End()
    {
        base.End();
        GetComponent<CanvasGroup>()?.CatchesPointer = true;
    }
}
