using System.Runtime.InteropServices;

namespace orvel.game;

/// <summary>An older generator: picks a type by weight, then a colour, seldom the same twice.</summary>
public sealed class GeneratorModel(GeneratorConfig conf, LevelGenerateWeightConfig? levelWeights)
{
    private const int MAX_RECURSION = 3;

    private readonly List<GeneratorElementConfig> _choices = conf.elements ?? [];
    private readonly int[] _typeWeights = new int[conf.elements?.Count ?? 0];
    private int _lastColorIndex = -1;
    private int _lastMove = -1;

    public int generatorId => conf.generatorId;

    /// <summary>Some of its pieces take the level's colours, and the level has none.</summary>
    public bool LacksColors => levelWeights == null && _choices.Exists(choice => !choice.useCustom);

    /// <summary>It makes what gifts hold.</summary>
    public bool isGift => conf.isGift;

    /// <summary>The next piece, or none this time.</summary>
    public ElementModel? GenerateElement(GenerationLimiter limiter, Chance chance)
    {
        if (!IsItsMove(limiter.Move)) return null;
        for (var i = 0; i < _choices.Count; i++) _typeWeights[i] = limiter.CanGenerateType(_choices[i].type) ? _choices[i].weight : 0;
        var index = chance.PickByWeight(_typeWeights);
        if (index < 0) return null;

        var choice = _choices[index];
        var colors = choice.type == ElementType.MusicNote ? limiter.GetMusicWeights() : ColorWeightsOf(choice);
        var color = GenRandomColor(chance, colors);
        if (color < 0) return null;

        _lastColorIndex = color;
        _lastMove = limiter.Move;
        var hp = (choice.type == ElementType.Bomb && choice.subType == (int)BombType.Square) || choice.type == ElementType.FireWork ? 2 : 1;
        var piece = new ElementModel(choice.type, choice.subType, (ElementColor)(color + 1), hp, chance: chance);
        limiter.RecodeCreate(piece);
        return piece;
    }

    /// <summary>A generator that works every few moves makes one piece in each of those.</summary>
    private bool IsItsMove(int move) => conf.loopRound <= 0
        || (move >= conf.loopStart && (move - conf.loopStart) % conf.loopRound == 0 && move != _lastMove);

    private ReadOnlySpan<int> ColorWeightsOf(GeneratorElementConfig choice) =>
        choice.useCustom || levelWeights == null ? CollectionsMarshal.AsSpan(choice.colorWeights) : levelWeights.levelColorWeight;

    private int GenRandomColor(Chance chance, ReadOnlySpan<int> weights)
    {
        var index = chance.PickByWeight(weights);
        for (var redraws = 0; redraws <= MAX_RECURSION && index == _lastColorIndex && index >= 0; redraws++)
        {
            // One repetition in five is let through.
            if (chance.Int(0, 5) == 0) break;
            index = chance.PickByWeight(weights);
        }

        return index;
    }
}
