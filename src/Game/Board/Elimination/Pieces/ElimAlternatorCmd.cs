namespace orvel.game;

/// <summary>A hit on an alternator: a closed one only wobbles.</summary>
public sealed class ElimAlternatorCmd(ElementModel alternator, int target) : ElimElementCmd(alternator, target)
{
    public override string ToString() => "ElimAlternatorCmd";

    public override void Start()
    {
        if (element.isInvincible) view?.ShowAnim(view.AnimPrefix + "nothing");
        else base.Start();
    }
}
