/*
 * Checks how text scripts drive a world and how they report failure: null when all went well,
 * otherwise the script's name, the line, the step and the reason. Run plays a script through,
 * while Step moves it on once so that a test can end the game in between.
 */
using Stage.Tests.Interface;

namespace Stage.Tests.Running;

public sealed class ScriptTests
{
    [Theory]
    [InlineData("expect score \"Level 2\"", null)]
    [InlineData("expect score *2", null)]
    [InlineData("expect score", null)]
    [InlineData("expect score 2", "It says \"Level 2\".")]
    [InlineData("until-quit", "The game goes on.")]
    [InlineData("expect stars", "It is not there.")]
    [InlineData("drag score to left", "Write \"drag FROM TO\". Several words that belong together stand in quotes.")]
    [InlineData("look there", "It needs 2 words behind its name.")]
    public void A_script_fails_where_it_does_not_see_what_it_expects(string step, string? failure)
    {
        using var ui = new TestCanvas();
        ui.Root.AddLabel("score", "Level 2", 0, 0, 400, 100, 40);
        // The words exclude the step's own name, so "look there" has only one. Reading words[1]
        // fails before the exception is made, and the script turns that into the message about 2
        // words.
        ui.World.Single<ScriptSteps>().Add("look", static words => throw new ArgumentException(words[1]));
        var script = new Script(ui.World, "test", "wait 0.1\n" + step);
        script.Run();
        Assert.Equal(failure == null ? null : $"test, line 2: {step}: {failure}", script.Failure);
    }

    [Theory]
    [InlineData("wait 1\nquit", null)]
    [InlineData("# and then\nclock", "test, line 3: clock: The game ended before this step.")]
    public void A_game_that_ends_early_fails_the_steps_it_left_undone(string rest, string? failure)
    {
        using var world = new World();
        var script = new Script(world, "test", "wait 1\n" + rest);
        script.Step();
        world.Quit();
        Assert.Equal(failure, script.Failure);
    }
}
