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

    /// <summary>One step of the countdown of a jar, a nozzle or a bucket.</summary>
    public void OnTriggerCDChange()
    {
        var countdown = element?.triggerCD ?? 0;
        if (Type is ElementType.JamJar or ElementType.BubbleNozzle)
        {
            UpdateAnimSkin("strike");
            Object.RunActions(new KDelayTime(0.4f), new VaxoCallFunc(ShowStillAnim));
        }
        else if (Type == ElementType.PopcornBucket && countdown >= 0)
        {
            Object.StopAction(ActionStillLater);
            ShowAnim($"broken_{2 - countdown}_{3 - countdown}");
            Object.RunAction(new KKSequence(new KDelayTime(0.9f), new VaxoCallFunc(UpdateView)) { Tag = ActionStillLater });
        }

        grid?.scene?.effects.PlayElimElementEffect(this);
    }

    /// <summary>A jar or a bucket gives what it holds.</summary>
    public void ShowTriggerAnim()
    {
        if (Type == ElementType.JamJar)
        {
            ShowAnim("launch");
            Object.RunActions(new KDelayTime(0.74f), new VaxoCallFunc(UpdateView));
            grid?.scene?.effects.ShowEffectAndDestroy("Effects/Particle/jam/jam_launch", new(col, row, 0), duration: 1.5f);
        }
        else if (Type == ElementType.PopcornBucket)
        {
            SoundManager.Instance?.PopcornBucketEruption();
            Object.StopAction(ActionStillLater);
            ShowAnim("broken_3_0");
            Object.RunActions(new KDelayTime(0.87f), new VaxoCallFunc(UpdateView));
        }
    }

    /// <summary>The piece goes.</summary>
    public void ShowElimAnim()
    {
        if (element is not { } piece) return;
        if (piece.isSupportMoveToLawnmower && CurrentAnim.StartsWith(ANIM_NAME_MOVE_INTO_PREFIX, StringComparison.Ordinal))
            return;
        ShowAnim(piece.type switch
        {
            ElementType.ColorCopier or ElementType.Climber or ElementType.Alternater or ElementType.CupCake =>
                AnimPrefix + "eliminate",
            ElementType.Waffle => "Waffle_broken_" + (piece.hp + 1),
            _ => "eliminate",
        });
    }

    /// <summary>Shows what is left once the reaction to a hit has played.</summary>
    protected void UpdateLater(float seconds)
    {
        _onHpChangeLater = true;
        Object.RunAction(new KKSequence(new KDelayTime(seconds), new VaxoCallFunc(CallBaseOnHPChange)) { Tag = OnHpChangeTag });
    }

    /// <summary>Starts the reaction to a lost hit point and gives the seconds that it takes.</summary>
    protected virtual float ReactToHit(ElementModel piece)
    {
        var hp = piece.hp;
        switch (piece.type)
        {
            case ElementType.Waffle:
                // A second hit on the way first shows what the one before left.
                if (StopUpdateLater()) SetAnimSkin("Waffle" + (hp + 1));
                ShowElimAnim();
                return 0.7f;
            case ElementType.CottonCandy:
                Object.SetActive(true);
                ShowAnim("cottin_break");
                return 0.3f;
            case ElementType.AntiqueBox:
                ShowAntiqueBoxElimAnim(piece);
                return 0.633f;
            case ElementType.MiceBox:
                StopUpdateLater();
                ShowAnim("MiceBox_broken_" + (hp + 1));
                return 0.833f;
            case ElementType.Stone or ElementType.Treasure when hp > 0:
                ShowAnim("hit");
                return 0.45f;
            case ElementType.FireWork:
                StopUpdateLater();
                ShowAnim($"break_{3 - piece.lastHp}_{3 - hp}");
                return 1.2f;
            case ElementType.FlyMob when hp > 0:
                ShowAnim("hit");
                return 0.467f;
        }

        var seconds = piece.type switch
        {
            ElementType.Jelly or ElementType.AddStep or ElementType.ColorCopier or ElementType.Climber or ElementType.MarkedJelly
                or ElementType.Fish or ElementType.Stone or ElementType.Treasure or ElementType.HoneyJar or ElementType.WaterPot
                or ElementType.Gift or ElementType.Mushroom => 0.334f,
            ElementType.CupCake or ElementType.Alternater => 0.4f,
            ElementType.Lock => 0.6f,
            ElementType.RedCarpetRolls => 1.1f,
            ElementType.FlyMob => 0.767f,
            _ => 0,
        };
        if (seconds > 0) ShowElimAnim();
        return seconds;
    }

    private void ShowAntiqueBoxElimAnim(ElementModel piece)
    {
        var hidden = piece.hp != 1 ? "" : CellOf(piece)?.collectionModel is { type: CollectionType.Antique } ? "_has" : "_none";
        ShowAnim($"antiquebox_broken_{piece.hp + 1}{hidden}");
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
