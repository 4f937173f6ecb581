using Stage;

namespace Benchmarks;

/// <summary>Something whose cost we watch. Write a subclass; the program finds it.</summary>
internal abstract class Benchmark
{
    public abstract string Name { get; }

    /// <summary>How often <see cref="Run"/> is measured.</summary>
    public virtual int Rounds => 600;

    /// <summary>What else it found out, for the end of its line.</summary>
    public virtual string Note => "";

    public abstract void SetUp(World world);

    /// <summary>By default a frame of the game and its drawing list, without a graphics device.</summary>
    public virtual void Run(World world)
    {
        world.Step(1 / 60.0);
        world.Drawing.Collect();
    }

    /// <summary>Comes after each round and belongs to no time: waits for what goes on beside the game.</summary>
    public virtual void Rest()
    {
    }
}
