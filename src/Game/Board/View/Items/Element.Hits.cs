namespace orvel.game;

/// <content>Hits: first the piece shows that it was hit, then what is left of it.</content>
public partial class Element
{
    private bool _onHpChangeLater;

    public override void OnHPChange()
    {
        if (element is not { } piece || piece.hp >= piece.lastHp)
        {
            base.OnHPChange();
            return;
        }

        var delay = ReactToHit(piece);
        grid?.scene?.effects.PlayElimElementEffect(this);
        if (delay > 0) UpdateLater(delay);
        else base.OnHPChange();
    }

    /// <summary>Shows the model as it now is.</summary>
    public void CallBaseOnHPChange()
    {
        _onHpChangeLater = false;
        if (this.Exists()) base.OnHPChange();
    }

    /// <summary>One step of a countdown.</summary>
    public virtual void OnTriggerCDChange() => grid?.scene?.effects.PlayElimElementEffect(this);

    /// <summary>It has counted down, and gives what it holds.</summary>
    public virtual void ShowTriggerAnim()
    {
    }

    /// <summary>The piece goes.</summary>
    public void ShowElimAnim()
    {
        if (element is not { } piece) return;
        if (piece.isSupportMoveToLawnmower && CurrentAnim.StartsWith(ANIM_NAME_MOVE_INTO_PREFIX, StringComparison.Ordinal))
            return;
        ShowAnim(ElimAnim);
    }

    /// <summary>Shows what is left once the reaction to a hit has played.</summary>
    protected void UpdateLater(float seconds)
    {
        _onHpChangeLater = true;
        Object.RunAction(new KKSequence(new KDelayTime(seconds), new VaxoCallFunc(CallBaseOnHPChange)) { Tag = OnHpChangeTag });
    }

    /// <summary>True where an update was still to come.</summary>
    protected bool StopUpdateLater()
    {
        Object.StopAction(OnHpChangeTag);
        var wasPending = _onHpChangeLater;
        _onHpChangeLater = false;
        return wasPending;
    }
}
