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

    public override string ToString() => "ElimRedCarpetRollsCmd";

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeCount += deltaTime;
        if (_timeCount < 0) return;
        if (!_isRolling) Begin();
        foreach (var side in _sides)
        {
            while (!side.IsDone && side.Distance <= _timeCount * Speed) Advance(side);
            if (side.Picture is not { } picture) continue;
            var place = picture.LocalPosition;
            picture.LocalPosition = new(element.col + (side.Step * _timeCount * Speed), place.Y, place.Z);
            if (!side.IsDone) continue;
            engine.effects.EndCarpetRoll(picture);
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
        engine.sounds.PlaySound("Carpet_Unroll_Ver");
        if (engine.grid.GetCellAt(element.position) is { } own && CanCarpet(own)) Lay(own, 0);
        foreach (var side in _sides)
        {
            side.IsDone = !CanCarpet(engine.grid.GetCellAt(element.row, element.col + side.Step));
            if (!side.IsDone) side.Picture = engine.effects.ShowCarpetRoll(element.position, side.Step < 0);
        }
    }

    private void Advance(Side side)
    {
        var cell = engine.grid.GetCellAt(element.row, element.col + (side.Step * side.Distance));
        side.Distance++;
        side.IsDone = !CanCarpet(cell);
        if (!side.IsDone) Lay(cell!, side.Step);
    }

    private void Lay(CellModel cell, int step)
    {
        if (cell.addition == null)
        {
            cell.AddAddition(AdditionType.RedCarpet, 1);
            engine.currGridView.AddItem(engine.currGridView.CreateAddition(cell.addition!, true));
        }

        engine.currGridView.GetAddition(cell.addition)?.ShowUnrolling(step, 1 / Speed);
        if (step == 0 || cell.element is not { isDead: false } piece) return;
        engine.currGridView.GetObstacle(cell.obstacle)?.ShowJump();
        engine.currGridView.GetElement(piece)?.ShowJump(step < 0, cell.HasObstacle ? 0.5f : 1);
    }

    /// <summary>The carpet on one side of the roll.</summary>
    private sealed class Side(int step)
    {
        public int Step => step;

        /// <summary>Cells to the one that is reached next.</summary>
        public int Distance { get; set; } = 1;

        public bool IsDone { get; set; }

        public SceneObject? Picture { get; set; }
    }
}
