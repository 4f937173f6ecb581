namespace Stage;

/// <content>What can be touched in it.</content>
public sealed partial class World
{
    private PickingList? picking;

    public PickingList Picking => picking ??= new PickingList(this);
}
