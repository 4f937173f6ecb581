namespace Stage;

/// <content>What can be heard of it.</content>
public sealed partial class World
{
    /// <summary>Silent until a program gives it a speaker.</summary>
    public IAudioDevice Audio { get; set; } = SilentAudio.Instance;
}
