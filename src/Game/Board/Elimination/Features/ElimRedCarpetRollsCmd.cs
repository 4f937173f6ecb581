namespace orvel.game;

/// <summary>A carpet roll unrolls along its row, both ways at once, until something stops it.</summary>
public sealed class ElimRedCarpetRollsCmd(ElementModel roll) : ElimElementCmd(roll, -1)
{
    private const float WaitTime = 0.26f;

    /// <summary>Cells a second.</summary>
    private const float Speed = 7;

    private readonly Side[] _sides = [new(-1), new(1)];
    private float _timeCount = -WaitTime;
    private bool _isRolling;

    /// <summary>The next half of a cell to be laid: the roll's own cell is 0 and 1.</summary>
    private int _elimStep = 2;

    public override string ToString() => "ElimRedCarpetRollsCmd";

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeCount += deltaTime;
        if (_timeCount < 0) return;
        if (!_isRolling) Begin();
        for (; _elimStep <= (2 * _timeCount * Speed) + 1; _elimStep++)
        {
            foreach (var side in _sides)
            {
                if (!side.IsDone) Advance(side);
            }
        }

        foreach (var side in _sides)
        {
            if (side.Picture is not { } picture) continue;
            var place = picture.LocalPosition;
            picture.LocalPosition = new(element.col + (side.Step * _timeCount * Speed), place.Y, place.Z);
            if (!side.IsDone) continue;
            engine.effects.EndCarpetRoll(picture, side.Step * Speed);
            side.Picture = null;
        }

        if (Array.TrueForAll(_sides, side => side.IsDone)) Done();
    }

    /// <summary>Whether carpet can lie on a cell or already does.</summary>
    private static bool CanCarpet(CellModel? cell) => cell is
    {
        available: true,
        HasBackground: false,
        addition: null or { IsRedCarpet: true },
        element: null or { isSteady: false },
    };

    private void Begin()
    {
        _isRolling = true;
        engine.sounds.PlaySoundRedCarpet();
        if (engine.grid.GetCellAt(element.position) is { } own && CanCarpet(own)) Lay(own)?.ScrollDown();
        foreach (var side in _sides)
        {
            side.IsDone = !CanCarpet(engine.grid.GetCellAt(element.row, element.col + side.Step));
            if (!side.IsDone) side.Picture = engine.effects.ShowCarpetRoll(element.position, side.Step < 0);
        }
    }

    private void Advance(Side side)
    {
        if (_elimStep % 2 == 1)
        {
            side.Unrolling?.ScrollPart2(side.Step > 0);
            return;
        }

        side.Unrolling?.ScrollDown();
        var cell = engine.grid.GetCellAt(element.row, element.col + (side.Step * _elimStep / 2));
        side.IsDone = !CanCarpet(cell);
        if (side.IsDone) return;
        side.Unrolling = Lay(cell!);
        side.Unrolling?.BeginScroll();
        if (cell!.element is not { isDead: false } piece) return;
        if (cell.HasChain) engine.currGridView.ShakeChains(cell.pos, side.Step < 0);
        engine.currGridView.GetObstacle(cell.obstacle)?.ShowJump();
        engine.currGridView.GetElement(piece)?.ShowJump(side.Step < 0, cell.HasObstacle ? 0.5f : 1);
    }

    /// <summary>Gives the view of the new carpet; none where some lay before.</summary>
    private ICarpetView? Lay(CellModel cell)
    {
        if (cell.addition != null) return null;
        cell.AddAddition(AdditionType.RedCarpet, 1);
        var view = engine.currGridView.CreateAddition(cell.addition!, true);
        engine.currGridView.AddItem(view);
        return view as ICarpetView;
    }

    /// <summary>The carpet on one side of the roll.</summary>
    private sealed class Side(int step)
    {
        public int Step => step;

        /// <summary>The carpet that was begun last.</summary>
        public ICarpetView? Unrolling { get; set; }

        public bool IsDone { get; set; }

        public SceneObject? Picture { get; set; }
    }
}
