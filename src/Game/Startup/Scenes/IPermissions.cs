namespace orvel.game;

/// <summary>A system that lets the player say what a program may do. A desktop has none, and everything is granted.</summary>
public interface IPermissions
{
    int SystemVersion { get; }

    bool IsGranted(string permission);

    /// <summary>Asks the player, and answers whether it was granted.</summary>
    void Request(string permission, Action<bool> answered);

    /// <summary>Shows the system's page for this program.</summary>
    void OpenSettings();
}
