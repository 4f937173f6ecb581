namespace orvel.game;

/// <summary>An older generator: picks a type by weight, then a colour, seldom the same twice.</summary>
public sealed class GeneratorModel(GeneratorConfig conf, AI limiter, Chance chance)
{
    private const int MAX_RECURSION = 3;
    private const int UsualWeight = 1000;

    /// <summary>Red to Brown: the colours that levels are made easier or harder with.</summary>
    private const int UsualColors = (int)ElementColor.Brown;

    private readonly int[] _typeWeights = new int[conf.elements?.Count ?? 0];
    private readonly int[] _colorWeights = new int[LevelGenerateWeightConfig.ColorCount];
    private int _lastColorIndex = -1;
    private int _lastMove = -1;

    public int generatorId => conf.generatorId;

    /// <summary>One piece every so many moves; 0 for whenever there is room.</summary>
    public int loopRound => conf.loopRound;

    public int loopStart => conf.loopStart;

    /// <summary>It makes what gifts hold.</summary>
    public bool isGift => conf.isGift;

    public List<GenerateElementModel> elementModels { get; } =
        conf.elements?.ConvertAll(choice => new GenerateElementModel(choice)) ?? [];

    /// <summary>One of its choices has no colours, and so can make nothing.</summary>
    public bool LacksColors => elementModels.Exists(choice => choice.colorWeights == null);

    public static ElementModel GenerateCommonElement(ElementColor color) => ElementModel.CreateJelly(color);

    /// <summary>A plain piece of any colour there is, whatever the weights say.</summary>
    public ElementModel GenerateDefaultElement() =>
        GenerateCommonElement((ElementColor)chance.Int(1, LevelGenerateWeightConfig.ColorCount + 1));

    /// <summary>The next piece, or none this time.</summary>
    public ElementModel? GenerateElement()
    {
        if (!IsItsMove(limiter.Move) || PickChoice() is not { } choice) return null;
        for (var i = 0; i < _colorWeights.Length; i++)
        {
            _colorWeights[i] = i < choice.colorWeights?.Length ? choice.colorWeights[i] : 0;
        }

        if (choice.type == ElementType.MusicNote) limiter.CanGenerateMusic(_colorWeights);
        var color = GenRandomColor(_colorWeights, _lastColorIndex);
        if (color < 0) return null;

        _lastColorIndex = color;
        _lastMove = limiter.Move;
        var hp = choice is { type: ElementType.FireWork } or { type: ElementType.Bomb, subType: (int)BombType.Square } ? 2 : 1;
        var piece = new ElementModel(choice.type, choice.subType, (ElementColor)(color + 1), hp, chance: chance);
        limiter.RecodeCreate(piece);
        return piece;
    }

    /// <summary>The index of a colour by weight, seldom the one to avoid; -1 where no colour has any weight.</summary>
    public int GenRandomColor(int[] colorWeights, int forbidNum)
    {
        var index = chance.PickByWeight(colorWeights);
        for (var curRecursion = 0; curRecursion <= MAX_RECURSION && index == forbidNum && index >= 0; curRecursion++)
        {
            // One repetition in five is let through.
            if (chance.Int(0, 5) == 0) break;
            index = chance.PickByWeight(colorWeights);
        }

        return index;
    }

    /// <summary>Turns every choice into plain pieces, each of its usual colours as likely as the others.</summary>
    public void AverageJellyColor()
    {
        foreach (var choice in elementModels)
        {
            if (choice.type != ElementType.Jelly)
            {
                choice.type = ElementType.Jelly;
                choice.subType = 0;
                choice.weight = UsualWeight;
            }

            var weights = choice.colorWeights ?? [];
            for (var i = 0; i < weights.Length; i++) weights[i] = i < UsualColors && weights[i] != 0 ? UsualWeight : 0;
        }
    }

    /// <summary>Gives every choice the first of the usual colours that it lacks.</summary>
    public void AddExtraCorlor()
    {
        foreach (var weights in elementModels.Select(choice => choice.colorWeights ?? []))
        {
            if (Array.IndexOf(weights, 0) is >= 0 and < UsualColors and var lacking) weights[lacking] = UsualWeight;
        }
    }

    /// <summary>A generator that works every few moves makes one piece in each of those.</summary>
    private bool IsItsMove(int move) =>
        loopRound <= 0 || (move >= loopStart && (move - loopStart) % loopRound == 0 && move != _lastMove);

    private GenerateElementModel? PickChoice()
    {
        for (var i = 0; i < _typeWeights.Length; i++)
        {
            _typeWeights[i] = limiter.CanGenerateType(elementModels[i].type) ? elementModels[i].weight : 0;
        }

        return chance.PickByWeight(_typeWeights) is >= 0 and var index ? elementModels[index] : null;
    }
}
