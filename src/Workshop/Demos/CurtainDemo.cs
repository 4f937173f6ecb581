/*
 * Shows and hides the shared LoadingTips in an endless round of 3.5 seconds, from a routine that
 * starts on the first frame.
 */
namespace orvel.game;

/// <summary>The curtain closes, shows how far things are, and opens again.</summary>
public sealed class CurtainDemo : Demo
{
    public override void Build() => new SceneObject("Play").AddComponent<Player>();

    private sealed class Player : Component
    {
        protected override void OnFirstFrame() => StartRoutine(Play());

        private static IEnumerator<Wait?> Play()
        {
            var curtain = LoadingTips.Instance;
            while (true)
            {
                // Progress is set in the callback, so Show decides when; the 2 seconds count from
                // this call.
                curtain.Show(true, () => curtain.SetProgress(1));
                yield return Wait.Seconds(2);
                curtain.Hide(null);
                yield return Wait.Seconds(1.5);
            }
        }
    }
}
