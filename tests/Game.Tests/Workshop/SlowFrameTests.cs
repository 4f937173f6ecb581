/*
 * Checks what SlowFrames reports while it watches with a limit of 15: Busy overspends in frame 3,
 * and the report must name its phase, the component and the garbage.
 */
namespace Game.Tests.Workshop;

public sealed class SlowFrameTests
{
    [Fact]
    public void A_slow_frame_names_its_phase_its_heaviest_component_and_its_garbage()
    {
        using var world = new World();
        new SceneObject("busy").AddComponent(new Busy());
        var found = new List<string>();
        SlowFrames.Current.Found += found.Add;
        SlowFrames.Current.Watch(limit: 15);
        world.Run(0.1);
        // The array of 3 << 20 bytes, 3145728, accounts for the 3 before the point. Other frames
        // may be reported as well.
        Assert.Matches(
            "^Frame 3 took [0-9]+ ms, [0-9]+ at work: "
                + ".*Board [0-9]+.*; Busy [0-9]+.*; drawing 0; compiling [0-9]+; 3\\.[0-9] MB of garbage",
            Assert.Single(found, frame => frame.StartsWith("Frame 3 ")));

        SlowFrames.Current.Toggle();
        Assert.Null(world.Times);
    }

    /// <summary>Its third frame is slow.</summary>
    [RunsIn(UpdatePhase.Board)]
    private sealed class Busy : Component
    {
        private byte[] _garbage = [];

        protected override void OnUpdate(float delta)
        {
            if (World.Clock.Frame != 3) return;
            _garbage = new byte[3 << 20];
            // Spins instead of sleeping, since processor time is what it counts.
            for (var end = ProcessorTime.Now() + 20; ProcessorTime.Now() < end;) _garbage[0]++;
        }
    }
}
