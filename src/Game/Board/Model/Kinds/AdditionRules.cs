using static orvel.game.ItemTraits;

namespace orvel.game;

/// <summary>What the rules say of each kind of layer under a piece.</summary>
/// <param name="Traits">What can be done to it.</param>
/// <param name="MaxHp">Hit points of a whole one.</param>
/// <param name="IsConvey">A conveyor belt carries it along with the piece.</param>
internal sealed record AdditionRules(ItemTraits Traits = None, int MaxHp = 1, bool IsConvey = false)
{
    private static readonly AdditionRules Others = new();

    private static readonly Dictionary<AdditionType, AdditionRules> Rows = new()
    {
        [AdditionType.IceLayer] = new(ElimOnUpDead, MaxHp: 2, IsConvey: true),

        // It is crushed from above like the others, or a level that asks for it could never be won.
        [AdditionType.Honey] = new(ElimOnUpDead),
        [AdditionType.Cloud] = new(MaxHp: 3),
        [AdditionType.Tiles] = new(ElimOnUpDead, MaxHp: 3, IsConvey: true),
        [AdditionType.RedCarpet] = new(ElimOnUpDead),
    };

    public static AdditionRules Of(AdditionType type) => Rows.GetValueOrDefault(type, Others);
}
