namespace orvel.game;

/// <summary>Jam flies along the paths of a throw, once at the start and then at each press.</summary>
public sealed class ThrowPathsDemo : Demo
{
    public override void Build()
    {
        var (holder, target) = (new SceneObject("holder"), new SceneObject("target") { LocalPosition = new(4, 0, 0) });
        var trial = new CurveTaget { perfabs = "Effects/Particle/jam/jam_flying", holder = holder, tar = target };
        holder.AddComponent(trial);
        new SceneObject("UI").AddComponent<Canvas>().Object.AddTextButton("Play", ButtonLook.Green, "Play", 0, -400).Clicked += trial.Play;
        holder.RunAction(new VaxoCallFunc(trial.Play));
    }
}
