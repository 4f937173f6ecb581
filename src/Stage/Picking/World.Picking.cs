namespace Stage;

/// <content>What can be touched in it.</content>
public sealed partial class World
{
    private PickingList? _picking;

    public PickingList Picking => _picking ??= new PickingList(this);
}
