/*
 * Registers how the sound manager and the clip holders of three places are built.
 */
namespace orvel.game;

/// <summary>The sound manager and the sounds of each place.</summary>
public sealed class SoundTemplates : TemplateBook
{
    public override void Register(TemplateSet templates)
    {
        templates.Register(nameof(SoundManager), BuildManager);
        foreach (var place in new[] { "Common", "Map", "Level" })
        {
            // "Map" becomes the template "SoundsBrume/Map_Sounds" with the clips in "sounds/map".
            // The clips are looked up when the template is built, not while it is registered.
            templates.Register($"SoundsBrume/{place}_Sounds", root =>
                root.AddComponent(
                    new AudioClipsHolder { soundList = AssetStore.Current.ClipsIn("sounds/" + place.ToLowerInvariant()) }));
        }
    }

    private static void BuildManager(SceneObject root)
    {
        // Music has a source of its own, so its fade of 0.4 seconds is not set on the other
        // sounds.
        var music = new AudioSource { FadeSeconds = 0.4f };
        var sound = new AudioSource();
        root.AddComponent(music);
        root.AddComponent(sound);
        root.AddComponent(new SoundManager { bgMusic = music, sound = sound });
    }
}
