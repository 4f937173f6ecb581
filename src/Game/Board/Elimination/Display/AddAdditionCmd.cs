namespace orvel.game;

/// <summary>Shows a layer that was laid under a piece, in place of what lay there before.</summary>
public sealed class AddAdditionCmd(AdditionModel addition, AdditionModel? oldAddition) : BaseCommand
{
    public override string ToString() => "AddAdditionCmd";

    public override void Start()
    {
        var board = engine.currGridView;
        if (addition != oldAddition)
        {
            board.DestroyItem(board.GetAddition(oldAddition));
            board.AddItem(board.CreateAddition(addition, true));
        }

        board.GetAddition(addition)?.OnHPChange();
    }

    public override void Update(float deltaTime) => Done();
}
