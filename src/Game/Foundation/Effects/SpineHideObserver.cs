/*
 * Restarts the skeleton with the named animation and makes the object active; the completion of
 * that play then switches the object off again.
 */
namespace orvel.game;

/// <summary>Shows its object for one animation of its skeleton.</summary>
public sealed class SpineHideObserver : Component
{
    public void ShowAnimation(string animationName)
    {
        if (animationName.Length == 0 || GetComponent<SkeletonRenderer>() is not { } skeleton) return;
        skeleton.ClearTracks();
        skeleton.Play(animationName).Completed += OnEnd;
        Object.SetActive(true);
    }

    private void OnEnd(SkeletonPlay play) => Object.SetActive(false);
}
