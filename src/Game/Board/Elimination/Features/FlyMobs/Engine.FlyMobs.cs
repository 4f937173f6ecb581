namespace orvel.game;

/// <summary>
/// Fly mobs eat pieces of their colour; two wait beside the board for a place on it. The end of a move does not start them.
/// </summary>
public sealed partial class Engine
{
    /// <summary>What a mob eats, the best first.</summary>
    private static readonly ElementType[] FlyMobFood = [ElementType.Jelly, ElementType.Bomb, ElementType.MarkedJelly];

    /// <summary>The mobs that wait beside the board.</summary>
    public List<ElementModel> alternateFlyMobs { get; } = [];

    /// <summary>Fills the waiting list from the level's supply. False where nobody came.</summary>
    public bool CreateAlternateFlyMobs(bool hasAnim)
    {
        List<ElementModel> newMobs = [];
        while (alternateFlyMobs.Count < GameConfig.FLYMOB_ROUND_MAX_FILL_NUM
            && level.CreateFlyMob() is not ElementColor.None and var color)
        {
            newMobs.Add(ElementModel.CreateFlyMob(color));
            alternateFlyMobs.Add(newMobs[^1]);
        }

        if (hasAnim) AlternateFlyMobsShow(newMobs);
        return newMobs.Count > 0;
    }

    public void AlternateFlyMobsShow(List<ElementModel> newMobs) => newMobs.ForEach(currGridView.ShowWaitingFlyMob);

    /// <summary>Stunned mobs recover, waiting ones fly in while there is room, the others fly on. True if any flies.</summary>
    public bool FlyMobsAction()
    {
        List<CellModel> alive = [.. ActiveCells().Where(cell => cell.element is { isFlyMob: true, isDead: false })];
        var ready = alive.FindAll(cell => cell.element!.hp == cell.element.maxHp);
        foreach (var cell in alive.Except(ready)) Recover(cell.element!);
        var free = grid.maxActiveFlyMobNum - alive.Count;
        if (ready.Count == 0 && (free <= 0 || alternateFlyMobs.Count == 0)) return false;

        List<CellModel> targets = [.. ActiveCells().Where(cell => cell.flyMobTarget)];
        var uneaten = targets.Count;
        chance.Shuffle(targets);
        if (chance.Value < 0.5f) chance.Shuffle(alternateFlyMobs);
        for (var i = alternateFlyMobs.Count - 1; i >= 0 && free > 0; i--)
        {
            if (!TryFlyMobAction(alternateFlyMobs[i], targets, null)) continue;
            alternateFlyMobs.RemoveAt(i);
            free--;
        }

        foreach (var cell in ready) TryFlyMobAction(cell.element!, targets, cell);
        return targets.Count < uneaten;
    }

    /// <summary>Sends a mob from its cell or the platform to the first target it likes, which leaves the list.</summary>
    public bool TryFlyMobAction(ElementModel flyMob, List<CellModel> targets, CellModel? form)
    {
        foreach (var food in FlyMobFood)
        {
            var target = targets.Find(cell => cell.element!.type == food && cell.element.color == flyMob.color);
            if (target == null) continue;
            targets.Remove(target);
            commander.AddCommand(new FlyMobActionCmd(flyMob, form, target));
            return true;
        }

        return false;
    }

    /// <summary>It takes two turns: one to come round, one to get up.</summary>
    private void Recover(ElementModel mob)
    {
        mob.recoverHp = !mob.recoverHp;
        if (mob.recoverHp) return;
        mob.hp++;
        currGridView.GetElement(mob)?.ShowAnim("stun_B");
    }
}
