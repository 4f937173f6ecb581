/*
 * Plays many seeded random boards, whose rules RandomPlay checks itself by throwing, and makes
 * sure that a seed repeats its game exactly.
 */
namespace Game.Tests.Board;

public sealed class RandomPlayTests
{
    /// <summary>The benchmarks play ten thousand of these.</summary>
    [Theory]
    [MemberData(nameof(Hundreds))]
    public void Random_boards_always_settle_complete_and_without_a_ready_match(int hundred)
    {
        // Hundred 2 plays the seeds 200 to 299.
        for (var i = 0; i < 100; i++) RandomPlay.Play((ulong)((hundred * 100) + i), 10);
    }

    [Fact]
    public void The_same_seed_and_moves_give_the_same_board()
    {
        for (var seed = 1ul; seed <= 5; seed++) Assert.Equal(RandomPlay.Play(seed, 8), RandomPlay.Play(seed, 8));
    }

    public static TheoryData<int> Hundreds { get; } = [0, 1, 2];
}
