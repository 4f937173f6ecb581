namespace orvel.game;

/// <summary>The swaps that tutorials ask for, read once for all games of a world.</summary>
internal sealed class Lessons
{
    private readonly ILookup<int, TutorStep> _swaps =
        TutorSteps.Read().All.Where(step => step.tutoType == TutorManager.SWAP_TYPE).ToLookup(step => step.Level);

    public static Lessons Current => World.Current.Single<Lessons>();

    public List<TutorStep> Of(int level) => [.. _swaps[level]];
}
