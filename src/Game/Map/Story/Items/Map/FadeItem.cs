/*
 * Moves an actor's alpha from 0 to 1 or back, as the subclass chooses through comes. Trigger sets
 * the first alpha, UpdateTime works out the rest from the time, and EndSpan, which Stop also runs,
 * settles on alpha 1 with the actor switched on or off.
 */
namespace orvel.game;

/// <summary>Fades its actor over its span. Afterwards the actor is solid again, and either there or switched off.</summary>
public abstract class FadeItem(bool comes) : TimelineItem
{
    public override Action? CacheState()
    {
        if (Actor is not { ActiveSelf: var wasThere } actor) return null;
        // The first renderer's alpha is restored on the whole tree; without a renderer it counts
        // as 1.
        var alpha = actor.GetComponentInChildren<Renderer>(true)?.Tint.A ?? 1;
        return () =>
        {
            actor.SetActive(wasThere);
            TransparentUtil.SetTransparent(actor, alpha);
        };
    }

    public override void Trigger() => Show(true, comes ? 0 : 1);

    /// <summary>
    /// At 0.5 of 2 seconds, a coming actor has alpha 0.25 and a leaving one 0.75.
    /// </summary>
    public override void UpdateTime(float time) => Show(true, comes ? time / Duration : 1 - (time / Duration));

    public override void EndSpan() => Show(comes, 1);

    public override void ReverseEnd()
    {
        if (comes) Trigger();
    }

    public override void Reverse()
    {
        if (!comes) EndSpan();
    }

    public override void Stop() => EndSpan();

    private void Show(bool isThere, float alpha)
    {
        if (!Actor.Exists()) return;
        Actor.SetActive(isThere);
        TransparentUtil.SetTransparent(Actor, alpha);
    }
}
