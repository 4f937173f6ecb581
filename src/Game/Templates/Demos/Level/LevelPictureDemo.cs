/*
 * Reads the level number out of the path and, on Play, hangs a Player on a new object, whose
 * coroutine makes one robot move after another.
 */
namespace orvel.game;

/// <summary>The level of "levels/NUMBER" as it opens, for those who draw levels. After a while it is played.</summary>
internal sealed class LevelPictureDemo(string path) : LevelDemo
{
    private const float TimeToLook = 10;
    private const float BetweenMoves = 0.5f;

    /// <summary>
    /// In "levels/7" the slash is at index 6, so "7" is parsed. Without a slash IndexOf gives -1
    /// and the whole path is parsed, so "7" alone works too.
    /// </summary>
    protected override int Level => int.TryParse(path[(path.IndexOf('/') + 1)..], out var number)
        ? number
        : throw new ArgumentException($"\"{path}\" names no level. Write levels/7.");

    protected override void Play(LevelController play) => new SceneObject("player").AddComponent(new Player { Play = play });

    private sealed class Player : Component
    {
        public required LevelController Play { get; init; }

        protected override void OnFirstFrame() => StartRoutine(PlayOn());

        private IEnumerator<Wait?> PlayOn()
        {
            yield return Wait.Seconds(TimeToLook);
            while (true)
            {
                yield return Wait.Until(() => Play.IsOperatable(false));
                yield return Wait.Seconds(BetweenMoves);
                RobotPlayer.DoThoughtfulMove(Play);
                // Hands control back once after the move before the board is asked again.
                yield return null;
            }
        }
    }
}
