namespace orvel.game;

/// <summary>A cuckoo clock. A hit opens its doors, the next one takes it away, and between moves the doors may close again.</summary>
public sealed class ElementCuckooClock : Element
{
    public override void OnHPChange()
    {
        if (element is not { } clock || clock.hp == clock.lastHp) return;
        var (name, seconds, sound) = clock.hp switch
        {
            2 => ("close", 0.767f, "Cuckoo_Close_SFX_Ver_1"),
            1 => ("open", 1.333f, "Cuckoo_Open_SFX_Ver_1"),
            _ => ("eliminate", 0.5f, "Cuckoo_Clear_SFX_Ver_1"),
        };
        ShowAnim(name);
        if (grid?.scene is { } scene)
        {
            scene.effects.sounds.PlaySound(sound);
            scene.effects.PlayElimElementEffect(this);
        }

        UpdateLater(seconds);
    }

    public override void ShowClickAnim()
    {
        if (CurrentAnim != "open") base.ShowClickAnim();
    }
}
