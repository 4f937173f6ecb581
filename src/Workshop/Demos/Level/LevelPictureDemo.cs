/*
 * Opens the level named in a path and goes on as the path's last word says. LevelDemo reads Level
 * and Teaches while it sets the level up, then calls Play, which starts the routines. SkipTargets
 * clears the preview of the targets in every mode, while Player or TutorialDemo.Follow makes the
 * moves.
 */
namespace orvel.game;

/// <summary>
/// The level of "levels/NUMBER" as it opens, for those who draw levels. With "/played" behind it goes on by itself,
/// with "/taught" it teaches what it teaches new players.
/// </summary>
internal sealed class LevelPictureDemo(string path) : LevelDemo
{
    private const float BetweenMoves = 0.5f;

    private readonly string[] _words = path.Split('/');

    /// <summary>
    /// "levels/7/played" splits into three words, of which the second is the number. A missing or
    /// unreadable number throws when the demo is built.
    /// </summary>
    protected override int Level => _words.Length > 1 && int.TryParse(_words[1], out var number)
        ? number
        : throw new ArgumentException($"\"{path}\" names no level. Write levels/7 or levels/7/played.");

    protected override bool Teaches => _words[^1] == "taught";

    protected override void Play(LevelController play)
    {
        if (Teaches) play.StartRoutine(TutorialDemo.Follow(play));
        play.StartRoutine(SkipTargets(play));
        if (_words[^1] == "played") new SceneObject("player").AddComponent(new Player { Play = play });
    }

    private static IEnumerator<Wait?> SkipTargets(LevelController play)
    {
        yield return Wait.Until(static () => SingleObject.Get<LevelRequirePreview>() != null);
        // The preview is gone before it can move out by itself, so the two calls below report that
        // and start the level in its place.
        SingleObject.Get<LevelRequirePreview>()!.Object.DestroyNow();
        play.OnLevelPreviewMoveOut();
        play.LevelDoStart();
    }

    private sealed class Player : Component
    {
        public required LevelController Play { get; init; }

        protected override void OnFirstFrame() => StartRoutine(PlayOn());

        private IEnumerator<Wait?> PlayOn()
        {
            while (true)
            {
                yield return Wait.Until(() => Play.IsOperatable(false));
                yield return Wait.Seconds(BetweenMoves);
                RobotPlayer.DoThoughtfulMove(Play);
                // Lets a frame pass, so the next check does not fall into the frame of the move.
                yield return null;
            }
        }
    }
}
