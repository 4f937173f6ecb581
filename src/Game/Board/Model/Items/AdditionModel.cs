namespace orvel.game;

/// <summary>A layer under the piece of a cell.</summary>
public class AdditionModel : ItemModel
{
    protected AdditionModel(AdditionType type, int hp, int rowSpan, int colSpan)
    {
        this.type = type;
        SetSize(rowSpan, colSpan);
        maxHp = GameConfig.GetMaxHP(type);
        name = type.ToString();
        InitProperties();
        StartWithHp(hp);
        this.hp = hp;
    }

    /// <summary>The cell it lies in.</summary>
    public CellModel? cellModel { get; set; }

    public AdditionType type { get; }

    /// <summary>A conveyor belt carries it along with the piece.</summary>
    public bool IsConvey { get; protected set; }

    public bool IsIceLayer => type == AdditionType.IceLayer;

    public bool IsHoney => type == AdditionType.Honey;

    public bool IsTiles => type == AdditionType.Tiles;

    public bool IsRedCarpet => type == AdditionType.RedCarpet;

    public virtual string ResPath => "Level/Additions/SpineAddition";

    /// <summary>Another layer of the same kind comes on top, however many the kind usually has.</summary>
    public void Thicken(int layers)
    {
        maxHp = Math.Max(maxHp, hp + layers);
        hp += layers;
    }

    public override bool CanUseProp(PropsType prop) => prop == PropsType.Spoon && isElimOnUpDead && !isSteady && !isDead;

    public override string ToString() => $"{name}:{row}_{col}";

    protected virtual void InitProperties()
    {
        var rules = AdditionRules.Of(type);
        traits |= rules.Traits;
        IsConvey = rules.IsConvey;
    }

    /// <summary>Makes an addition, or none for a type that no board can hold.</summary>
    public static class Factory
    {
        public static AdditionModel? Create(AdditionType type, int hp, int rowSpan, int colSpan) => type switch
        {
            AdditionType.IceLayer or AdditionType.Honey or AdditionType.Tiles => new AdditionModel(type, hp, rowSpan, colSpan),
            AdditionType.RedCarpet => new RedCarpetModel(hp, rowSpan, colSpan),
            _ => null,
        };

        public static AdditionModel? Create(AdditionConfig conf) => Create(conf.type, conf.hp, conf.rowSpan, conf.colSpan);
    }
}
