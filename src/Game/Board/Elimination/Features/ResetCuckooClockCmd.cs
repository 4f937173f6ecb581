namespace orvel.game;

/// <summary>Cuckoo clocks close their doors and are as good as new.</summary>
public sealed class ResetCuckooClockCmd(IReadOnlyList<ElementModel> clocks) : BaseCommand
{
    public override string ToString() => "ResetCuckooClockCmd";

    public override void Start()
    {
        foreach (var clock in clocks)
        {
            clock.hp = clock.maxHp;
            engine.currGridView.GetElement(clock)?.OnHPChange();
        }
    }

    public override void Update(float deltaTime) => Done();
}
