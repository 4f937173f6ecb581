/*
 * Measures what a large player document costs in three parts: the call that saves it, the way from
 * the model to encrypted bytes, and the way back. The shared SetUp fills one user with tasks,
 * skins, tutorials and events, and the benchmarks work on that user in each round.
 */
using orvel.game;
using Stage;
using Velkit.Utils;

namespace Benchmarks;

/// <summary>A player who has done everything: 500 tasks, 300 styles, 1,000 levels.</summary>
internal abstract class SaveBenchmark : Benchmark
{
    public override int Rounds => 200;

    protected UserModel User { get; private set; } = null!;

    public override void SetUp(World world)
    {
        // The tasks go into the configuration under the same names that GetTaskInfo is asked for
        // below.
        for (var i = 0; i < 500; i++) TaskConfig.Current.items[$"T_Task{i}"] = new($"T_Task{i}", CustomJSONObject.CreateDict());
        User = UserModel.Create(true);
        for (var i = 0; i < 500; i++) User.GetTaskInfo($"T_Task{i}").SetStatus(orvel.game.TaskStatus.Finish, false);
        for (var i = 0; i < 300; i++) User.GetSkin($"furniture{i}_{i % 4}", TrackGotSource.IAP, true);
        for (var i = 0; i < 1000; i++)
        {
            User.SetTutorPassed(i);
            User.SetEventIsPlayed($"level {i}");
        }
    }
}

/// <summary>What the frame pays that saves.</summary>
internal sealed class SaveFrameBenchmark : SaveBenchmark
{
    public override string Name => "document: frame that saves";

    public override void Run(World world) => UserDataFile.Instance.Save(User);
}

/// <summary>From the document to enciphered bytes.</summary>
internal sealed class WriteDocumentBenchmark : SaveBenchmark
{
    public override string Name => "document: whole writing";

    public override void Run(World world) =>
        Crypter.Encrypt(CustomJSON.Serialize(User.SerializeToJson(UserDataSerializeType.Local), true), BuildKeys.Save);
}

/// <summary>From enciphered bytes to the document.</summary>
internal sealed class ReadDocumentBenchmark : SaveBenchmark
{
    private byte[] _bytes = [];

    public override string Name => "document: reading";

    public override void SetUp(World world)
    {
        base.SetUp(world);
        // The base SetUp has to run first, because it creates the user that is serialised here.
        // Run must decrypt with the same key.
        _bytes = Crypter.Encrypt(CustomJSON.Serialize(User.SerializeToJson(UserDataSerializeType.Local), true), BuildKeys.Save);
    }

    /// <summary>
    /// Takes the steps of the writing in reverse: decrypt, parse, then build a new model from the
    /// result.
    /// </summary>
    public override void Run(World world) =>
        UserModel.Create(true, CustomJSON.Deserialize(Crypter.DecryptToString(_bytes, BuildKeys.Save), false));
}
