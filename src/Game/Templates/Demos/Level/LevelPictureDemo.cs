namespace orvel.game;

/// <summary>The level of "levels/NUMBER" as it opens, for those who draw levels.</summary>
internal sealed class LevelPictureDemo(string path) : LevelDemo
{
    protected override int Level => int.TryParse(path[(path.IndexOf('/') + 1)..], out var number)
        ? number
        : throw new ArgumentException($"\"{path}\" names no level. Write levels/7.");

    protected override void Play(LevelController play)
    {
    }
}
