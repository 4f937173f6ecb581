namespace orvel.game;

/// <summary>Hears the back key while its object is active. The topmost one is asked first.</summary>
public interface IEscape
{
    /// <summary>Does what the back key means here and returns true; false leaves it to the next one below.</summary>
    bool CanEscape();
}
