/*
 * Swaps the copier for a new jelly in the model at once, while the views of both play their
 * change. The copier's view is held until Done destroys it.
 */
namespace orvel.game;

/// <summary>A colour copier turns into a jelly.</summary>
public sealed class ConvertColorCopierCmd(ElementModel copier, ElementColor targetColor) : BaseCommand
{
    private float _timeCount = 0.35f;
    private IElementView? _copierView;

    public override string ToString() => "ConvertColorCopierCmd";

    public override void Start()
    {
        // Fetched before ReplaceElement and kept in a field, since Done needs it after the copier
        // has been replaced.
        _copierView = engine.currGridView.GetElement(copier);
        _copierView?.ShowAnim("Mirror_change");
        engine.sounds.MirrorTransform();

        var jelly = ElementModel.CreateJelly(targetColor);
        engine.ReplaceElement(copier, jelly, false, true);
        engine.currGridView.GetElement(jelly)?.ShowAnim("change");
        var place = new Vector3(copier.col, copier.row, 0);
        engine.effects.ShowEffectAndDestroy("Effects/Particle/Mirror/Mirror_1", place, duration: 1);
        engine.effects.ShowEffectAndDestroy("Effects/Particle/Mirror/Mirror_2", place, duration: 1);
    }

    public override void Update(float deltaTime)
    {
        _timeCount -= deltaTime;
        if (_timeCount < 0) Done();
    }

    public override void Done()
    {
        // Update makes no such check, so this keeps a repeated call from destroying the view
        // twice.
        if (isDone) return;
        engine.currGridView.DestroyItem(_copierView);
        base.Done();
    }
}
