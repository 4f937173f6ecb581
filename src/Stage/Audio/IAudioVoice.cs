namespace Stage;

/// <summary>One clip being played. After its end its calls do nothing.</summary>
public interface IAudioVoice
{
    float Volume { set; }

    bool Loops { set; }

    /// <summary>Lets it die away in so many seconds.</summary>
    void Stop(float fadeSeconds);
}
