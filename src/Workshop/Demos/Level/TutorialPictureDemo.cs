namespace orvel.game;

/// <summary>A step with a picture in the middle, and after it one that speaks from beside its bright cells.</summary>
public sealed class TutorialPictureDemo : LevelDemo
{
    protected override bool Teaches => true;

    protected override void Play(LevelController play)
    {
        TutorManager.Instance.Steps = new(CustomJSON.Deserialize("""
            [{"tutoIndex":201,"nextIndex":202,"resetIndex":201,"actLv":1,"actScene":"level","actNext":1,"tutoType":1,
              "touchDelay":0.5,
              "showCenterBox":1,"img":"line","introPos":2,"desc":"tutorial.line"},
             {"tutoIndex":202,"nextIndex":300,"resetIndex":201,"actLv":1,"actScene":"level","tutoType":2,"touchDelay":0,
              "hightCells":[[3,3],[3,4],[3,5]],"introPos":10,"introOffest":1,"desc":"tutorial.swap"}]
            """, false)!.list!);
        play.StartRoutine(TutorialDemo.Follow(play));
    }
}
